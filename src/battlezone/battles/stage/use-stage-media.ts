import { useEffect } from "react";
import type { Battle } from "../../core/clients/battles-client";
import { askCamera, useFightMedia } from "../../core/fight-media";
import { useOnScreen } from "../../core/on-screen";
import { isFighter, isPublisher } from "./fight-facts";
import { useStageMic } from "./use-stage-mic";

/** What the user sends into a fight's room. Fighters are asked for their camera. */
export function useStageMedia(battle: Battle) {
  const { grants } = useFightMedia();
  const mic = useStageMic(isPublisher(battle), grants.mic);

  const isAsked = useOnScreen() && isFighter(battle) && battle.fight.phase !== "settled";
  useEffect(() => {
    if (isAsked) void askCamera();
  }, [isAsked]);

  return { mic, hasCamera: isPublisher(battle) && grants.camera };
}
