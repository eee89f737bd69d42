import { useEffect } from "react";
import { speakPose } from "../../../platform/battlezone/speech";
import { useOnScreen } from "../../../ui/on-screen";
import { useReturn } from "../../../ui/user-here";
import type { Battle } from "../../core/clients/battles-client";
import { askCamera, useFightMedia } from "../../core/fight-media";
import { isFighter, isPublisher } from "./fight-facts";
import { useStageMic } from "./use-stage-mic";

/** What the user sends into a fight's room. Fighters are asked for their camera, and nobody else is seen. */
export function useStageMedia(battle: Battle) {
  const { grants } = useFightMedia();
  const fights = isFighter(battle);
  const canSpeak = isPublisher(battle) && battle.status !== "ended";
  const { isBack, needsGoOn, goOn } = useReturn();
  const mic = useStageMic(canSpeak, grants.mic, { needsGoOn, goOn });

  const isAsked = useOnScreen() && fights && battle.fight.phase !== "settled";
  useEffect(() => {
    if (isAsked) void askCamera();
  }, [isAsked]);

  // Who only watches counts on not being heard.
  const isSurprised = isBack && mic.isByItself && !fights;
  useEffect(() => {
    if (isSurprised) speakPose("Your mic is on.");
  }, [isSurprised]);

  const isResting = fights && needsGoOn;
  return {
    isBack,
    /** A fighter was away for long: their camera waits until they go on, and their microphone for its own press. */
    isResting,
    goOn() {
      mic.close();
      goOn();
    },
    mic,
    hasCamera: canSpeak && fights && grants.camera && !isResting,
  };
}
