import { useEffectEvent, useState } from "react";
import { useStore } from "../../platform/store";
import type { LiveRoomToken } from "../core/clients/live-room";
import { createLiveVisit } from "./live-visit";

export type LiveRoom = ReturnType<typeof useLiveRoom>;

/** A live video room, as its screen shows it. `ZoneRoom` takes the user there. */
export function useLiveRoom(loadToken: () => Promise<LiveRoomToken>) {
  const load = useEffectEvent(loadToken);
  const [visit] = useState(() => createLiveVisit(() => load()));
  const { isFront, ...view } = useStore(visit.view);
  return { ...view, camera: { isFront, flip: visit.flip }, visit };
}
