import { useEffect } from "react";
import { speakPose } from "../../../platform/battlezone/speech";
import { useOnScreen } from "../../../ui/on-screen";
import type { Battle } from "../../core/clients/battles-client";
import { askCamera, useFightMedia } from "../../core/fight-media";
import { useSeen } from "../../core/user-here";
import { isFighter, isPublisher } from "./fight-facts";
import { useStageMic } from "./use-stage-mic";

/** What the user sends into a fight's room. Fighters are asked for their camera, and nobody else is seen. */
export function useStageMedia(battle: Battle) {
  const { grants } = useFightMedia();
  const fights = isFighter(battle);
  const canSpeak = isPublisher(battle) && battle.status !== "ended";
  const mic = useStageMic(canSpeak, grants.mic);

  const isAsked = useOnScreen() && fights && battle.fight.phase !== "settled";
  useEffect(() => {
    if (isAsked) void askCamera();
  }, [isAsked]);

  // Who only watches counts on not being heard.
  const isSurprised = useSeen() && mic.isByItself && !fights;
  useEffect(() => {
    if (isSurprised) speakPose("Your mic is on.");
  }, [isSurprised]);

  return { mic, hasCamera: canSpeak && fights && grants.camera };
}
