import { useEffect, useState } from "react";
import { stopPoseSpeak } from "../../../platform/battlezone/speech";
import { useSteady } from "../../../platform/steady";
import { type Store, useStoreText } from "../../../platform/store";
import { failureText } from "../../../services/http/failure-text";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { useSeen } from "../../../ui/user-here";
import type { Check } from "./check-reports";
import { judgeBody } from "./judge-body";
import { blankSight, modelFailure, type PoseSight } from "./sight";
import { useCameraWatch } from "./use-camera-watch";

interface PoseWatchProps {
  fightType: string;
  /** The camera is read. Out of sight it rests all the same. */
  isActive: boolean;
  /** Reps count. */
  isCounting: boolean;
  /** Written with every frame. */
  sight: Store<PoseSight>;
  hasVoice?: boolean;
  /** Tells the server of the picture. */
  onCheck?: (check: Check) => Promise<unknown>;
  /** The phone has counted one. */
  onRep: () => void;
}

/** Counts what a body does in front of the camera. It draws only what went wrong. */
export function PoseWatch(props: PoseWatchProps) {
  return <LiftWatch key={props.fightType} {...props} />;
}

function LiftWatch({
  fightType,
  isActive,
  isCounting,
  sight,
  hasVoice = true,
  onCheck = async () => {},
  onRep,
}: PoseWatchProps) {
  const [checkError, setCheckError] = useState("");
  const [reloads, setReloads] = useState(0);
  const latest = useSteady({
    isCounting: () => isCounting,
    hasVoice: () => hasVoice,
    onRep,
    async sendCheck(check: Check) {
      try {
        await onCheck(check);
        setCheckError("");
        return true;
      } catch (failure) {
        setCheckError(failureText(failure, "Could not update the check"));
        return false;
      }
    },
  });
  const begin = () => judgeBody({ fightType, sight, ...latest });
  useCameraWatch("lift", isActive, begin, reloads);

  const isWatching = useSeen() && isActive;
  useEffect(() => {
    if (!isWatching) return;
    return () => {
      stopPoseSpeak();
      sight.set(blankSight);
    };
  }, [isWatching, sight]);

  const modelError = useStoreText(sight, modelFailure);
  const reload = async () => {
    sight.set({ ...blankSight, cue: "Loading the pose" });
    setReloads(reloads + 1);
  };
  return (
    <ErrorNote
      error={modelError || checkError}
      onTryAgain={modelError ? reload : undefined}
      tryAgainText="Reload"
      tryAgainLabel="Reload the pose"
    />
  );
}
