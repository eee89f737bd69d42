import {
  attachFrameTap,
  liveFramesWanted,
  subscribeWant,
} from "../../platform/battlezone/frame-tap";
import type { VideoTrack } from "./live-room.types";

/** Lets the detector look through a live camera whenever somebody wants to know what it sees. */
export function tapCamera({ media }: VideoTrack): () => void {
  let detach: (() => void) | null = null;
  const follow = () => {
    if (liveFramesWanted() === (detach !== null)) return;
    if (detach) {
      detach();
      detach = null;
    } else {
      detach = attachFrameTap(media);
    }
  };
  const stopFollowing = subscribeWant(follow);
  follow();
  return () => {
    stopFollowing();
    detach?.();
  };
}
