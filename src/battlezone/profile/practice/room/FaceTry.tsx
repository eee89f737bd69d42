import { useEffect, useState } from "react";
import { speakPose } from "../../../../platform/battlezone-speech";
import { ZonePress } from "../../../core/look/ZonePress";
import {
  createCoachLines,
  type FaceSignal,
  freshGaugeHold,
  ReadGauges,
  useHeldLevels,
  ZoneFaceLandmarker,
} from "../../../detect/detection";
import { CueRow } from "../../../stages/CueRow";
import { FACE_GAMES, type FaceKind } from "../practice-kinds";
import { FACE_PLAYS } from "./face-hold";

interface FaceTryProps {
  kind: FaceKind;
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
      {!loss && (
        <ReadGauges shown={shown ?? freshGaugeHold().shown} game={FACE_PLAYS[kind].gauge} />
      )}
      <CueRow hasLamp text={told || FACE_GAMES[kind].rule} isGood={!told} />
      <ZoneFaceLandmarker mode={kind} isActive={isPlaying && !loss} onFrame={look} />
      {loss !== "" && <ZonePress isFilled label="Try again" onPress={onTryAgain} />}
    </>
  );
}
