import type { LiveRoom } from "../../platform/live-video/live-room";
import type { Facing } from "../../platform/live-video/live-room.types";
import { settleLiveSound } from "../../platform/live-video/live-sound";
import { createQueue } from "../../platform/queue";
import { isUserHere } from "../../ui/user-here";
import { createOwnMedia, type MediaFailures } from "./own-media";

/** What the user wants to send. */
export interface LiveWishes {
  mic: boolean;
  camera: boolean;
  facing: Facing;
}

export type LiveConnection = ReturnType<typeof createLiveConnection>;

/**
 * What the user sends and hears through one connection to a live room. `wishes` are read when their turn
 * comes, not when they change: of many quick changes only the last one opens anything.
 * `onSynced` hears that they are sent, but for what failed.
 */
export function createLiveConnection(
  room: LiveRoom,
  wishes: () => LiveWishes,
  onSynced: (failures: MediaFailures) => void,
) {
  const media = createOwnMedia(room.open);
  const inTurn = createQueue();
  let latest = 0;

  const sync = async () => {
    latest += 1;
    const mine = latest;
    const isDue = () => mine === latest && room.sight.get().isJoined && isUserHere();
    await inTurn(async () => {
      if (!isDue()) return;
      // A microphone that opens before the phone's sound is ready may stay silent.
      await settleLiveSound();
      if (!isDue()) return;
      const { canPublish } = room.sight.get();
      const { mic, camera, facing } = wishes();
      const wanted = { microphone: mic && canPublish, camera: camera && canPublish };
      const failures = await media.sync(wanted, facing);
      if (isDue()) onSynced(failures);
    });
  };

  const hear = async () => {
    await settleLiveSound();
    // Whoever can't be heard says so in the room's sight.
    await room.hear(isUserHere()).catch(() => {});
  };

  /** In the background nobody is filmed, listened to or heard; the others are still there on the return. */
  const rest = () => {
    latest += 1;
    void room.hear(false);
    media.endAll();
  };

  return {
    room,
    sync: () => void sync(),
    hear: () => void hear(),
    rest,

    reopenCamera() {
      media.stopCamera();
      void sync();
    },

    /** Whether there was a camera to turn. What a failure leaves dead is opened anew, on the old side. */
    turn: (facing: Facing) => inTurn(() => media.turn(facing)),

    end() {
      rest();
      room.leave();
    },
  };
}
