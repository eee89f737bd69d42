import { useEffect, useState } from "react";
import { speakPose } from "../../../../platform/battlezone/speech";
import { ZonePress } from "../../../core/look/ZonePress";
import { type PractisedGame, ZONE_GAMES } from "../../../core/zone-game-records";
import {
  createCoachLines,
  type FaceSignal,
  freshGaugeHold,
  gaugeOf,
  ReadGauges,
  useHeldLevels,
  ZoneFaceLandmarker,
} from "../../../detect/detection";
import { CueRow } from "../../../stages/CueRow";

interface FaceTryProps {
  kind: PractisedGame;
  /** How it was lost; "" until then. */
  loss: string;
  isPlaying: boolean;
  onFace: (face: FaceSignal) => void;
  onTryAgain: () => void;
}

/** One try at a face game. The next one learns the face anew. */
export function FaceTry({ kind, loss, isPlaying, onFace, onTryAgain }: FaceTryProps) {
  const [issue, setIssue] = useState("");
  const { shown, take } = useHeldLevels();
  const [lineOf] = useState(createCoachLines);
  const gauge = gaugeOf(kind);

  const told = loss || issue;
  useEffect(() => {
    const line = isPlaying && lineOf(told);
    if (line) speakPose(line);
  }, [lineOf, told, isPlaying]);

  function look(face: FaceSignal) {
    onFace(face);
    if (face.meters) take(face.meters);
    // Anything else only tells how the detector is getting ready.
    if (face.meters || face.isBlind) setIssue(face.issue.trim());
  }

  return (
    <>
      {!loss && gauge && <ReadGauges shown={shown ?? freshGaugeHold().shown} game={gauge} />}
      <CueRow hasLamp isVoiced text={told || ZONE_GAMES[kind].practice.rule} isGood={!told} />
      <ZoneFaceLandmarker mode={kind} isActive={isPlaying && !loss} onFrame={look} />
      {loss !== "" && <ZonePress isFilled label="Try again" onPress={onTryAgain} />}
    </>
  );
}
