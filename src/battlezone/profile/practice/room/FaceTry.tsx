import { useEffect, useState } from "react";
import { speakPose } from "../../../../platform/battlezone/speech";
import { ZonePress } from "../../../core/look/ZonePress";
import { type PractisedGame, ZONE_GAMES } from "../../../core/zone-game-table";
import {
  createCoachLines,
  type DetectNote,
  type FaceSignal,
  freshGaugeHold,
  gaugeOf,
  NO_PICTURE,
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
  /** The camera sees nothing any more. */
  onUnseen: () => void;
  onTryAgain: () => void;
}

/** One try at a face game. The next one learns the face anew. */
export function FaceTry({ kind, loss, isPlaying, onFace, onUnseen, onTryAgain }: FaceTryProps) {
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
    setIssue(face.issue.trim());
  }

  function hear({ kind, text }: DetectNote) {
    // Anything else only tells how the detector is getting ready.
    if (kind !== "error") return;
    take(null);
    setIssue(text.trim());
    onUnseen();
  }

  const otherwise = shown ? ZONE_GAMES[kind].practice.rule : NO_PICTURE;
  return (
    <>
      {!loss && gauge && <ReadGauges shown={shown ?? freshGaugeHold().shown} game={gauge} />}
      <CueRow hasLamp isVoiced text={told || otherwise} isGood={!told && shown !== null} />
      <ZoneFaceLandmarker mode={kind} isActive={isPlaying && !loss} onFrame={look} onNote={hear} />
      {loss !== "" && <ZonePress isFilled label="Try again" onPress={onTryAgain} />}
    </>
  );
}
