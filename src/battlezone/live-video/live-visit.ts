import { createLiveRoom } from "../../platform/live-video/live-room";
import { holdLiveSound } from "../../platform/live-video/live-sound";
import { NoLiveVideo } from "../../platform/live-video/no-live-video";
import { createStore, type Store } from "../../platform/store";
import { failureText } from "../../services/http/failure-text";
import { isUserHere, onUserHere } from "../../ui/user-here";
import type { LiveRoomToken } from "../core/clients/live-room";
import { NO_CAMERA, onNoPicture } from "../detect/detection";
import { createLiveConnection, type LiveConnection, type LiveWishes } from "./live-connection";
import type { RoomStatus } from "./live-room.types";
import { CONNECTING, type LiveView, NOBODY, OUTSIDE, viewOf } from "./live-view";
import type { MediaFailures } from "./own-media";

interface LiveVisit {
  view: Store<LiveView>;
  want: (wishes: Pick<LiveWishes, "mic" | "camera">) => void;
  enter: () => void;
  /** Ends everything at once. The room can be entered again. */
  leave: () => void;
  flip: () => void;
  hear: () => void;
}

/** How long after a failure the room is tried again, and a camera that doesn't open. */
export const RETRY_MS = 4000;

const NO_SOUND = "Could not open sound";

/** Those that run now: one, or two while a screen gives way to another. */
export const liveVisits = new Set<LiveVisit>();

/** One screen's stay in a live room: through lost connections, and through rests out of sight. */
export function createLiveVisit(loadToken: () => Promise<LiveRoomToken>): LiveVisit {
  // Whoever opens its screen wants to enter, unless it says otherwise.
  const view = createStore<LiveView>({
    status: CONNECTING,
    ...NOBODY,
    isFront: true,
    micFailures: 0,
    error: "",
  });
  let wishes: LiveWishes = { mic: false, camera: false, facing: "user" };
  let connection: LiveConnection | null = null;
  /** Each try to join has its number; what is no longer wanted has an old one. */
  let tries = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let isWaiting = false;
  /** The user was sent away, or has taken the same seat elsewhere. */
  let isLost = false;
  let complaint: "room" | "mic" | "camera" | "flip" | null = null;
  let stopVisit: (() => void) | null = null;

  const complain = (about: typeof complaint, failure: unknown, otherwise: string) => {
    complaint = about;
    view.change({ error: failureText(failure, otherwise) });
  };
  const settle = (about: typeof complaint) => {
    if (complaint !== about) return;
    complaint = null;
    view.change({ error: "" });
  };

  const failMic = () => view.change({ micFailures: view.get().micFailures + 1 });

  const tellMedia = (failures: MediaFailures) => {
    clearTimeout(retry);
    if (failures.has("camera")) retry = setTimeout(() => connection?.sync(), RETRY_MS);
    else settle("camera");
    // Why there is no microphone is still true once it isn't wanted any more.
    if (wishes.mic) settle("mic");
    for (const [source, failure] of failures) {
      if (source === "camera") complain("camera", failure, NO_CAMERA);
      else {
        complain("mic", failure, "Could not change the mic");
        failMic();
      }
    }
  };

  const disconnect = (status: RoomStatus) => {
    tries += 1;
    clearTimeout(retry);
    isWaiting = false;
    connection?.end();
    connection = null;
    view.change({ status, ...NOBODY });
  };

  const tryLater = () => {
    disconnect(CONNECTING);
    isWaiting = true;
    retry = setTimeout(join, RETRY_MS);
  };

  const join = async () => {
    disconnect(CONNECTING);
    const mine = tries;
    const isLate = () => mine !== tries;
    let isLetIn = false;
    let hasJoined = false;
    try {
      // A new one each time: it runs out, and says what the user might do when it was made.
      const token = await loadToken();
      if (isLate()) return;
      isLetIn = true;
      const [url, key] = [token.url.trim(), token.token.trim()];
      if (!url || !key) return disconnect(OUTSIDE);
      const room = await createLiveRoom({
        onLost(mayReturn) {
          if (isLate()) return;
          // A first connection that fails says so below, with its reason.
          if (mayReturn) return hasJoined ? tryLater() : undefined;
          disconnect(OUTSIDE);
          isLost = true;
          failMic();
          complain("room", null, NO_SOUND);
        },
        onMicMuted() {
          if (!isLate() && wishes.mic) failMic();
        },
      });
      if (isLate()) return;
      connection = createLiveConnection(room, () => wishes, tellMedia);
      follow(connection);
      await room.connect(url, key);
      if (isLate()) return;
      hasJoined = true;
      settle("room");
    } catch (failure) {
      if (isLate()) return;
      // What the server says is for people. Past its token, only the live kit speaks, in words for programs.
      complain("room", isLetIn ? null : failure, NO_SOUND);
      if (failure instanceof NoLiveVideo) disconnect(OUTSIDE);
      else tryLater();
    }
  };

  const follow = ({ room, sync, hear }: LiveConnection) => {
    let before = room.sight.get();
    room.sight.subscribe(() => {
      const sight = room.sight.get();
      if (connection?.room !== room) return;
      view.change(viewOf(sight, wishes));
      if (sight.isJoined && !before.isJoined) hear();
      if (sight.isJoined !== before.isJoined || sight.canPublish !== before.canPublish) sync();
      before = sight;
    });
  };

  const flip = async () => {
    const turned = connection;
    const facing = wishes.facing === "user" ? "environment" : "user";
    settle("flip");
    try {
      const isTurned = await turned?.turn(facing);
      wishes = { ...wishes, facing };
      view.change(
        connection ? viewOf(connection.room.sight.get(), wishes) : { isFront: facing === "user" },
      );
      // One that isn't open yet opens on that side.
      if (!isTurned) connection?.sync();
    } catch (failure) {
      if (!turned || turned !== connection) return;
      complain("flip", failure, "Could not flip the camera");
      // The old side has been closed for the new one.
      turned.sync();
    }
  };

  const visit: LiveVisit = {
    view,

    want({ mic, camera }) {
      if (mic && !wishes.mic) settle("mic");
      if (mic && isLost) failMic();
      wishes = { ...wishes, mic, camera };
      settle("flip");
      connection?.sync();
    },

    enter() {
      visit.leave();
      isLost = false;
      let releaseSound = isUserHere() ? holdLiveSound() : () => {};
      const stopFollowing = onUserHere((isHere) => {
        releaseSound();
        if (!isHere) return connection?.rest();
        releaseSound = holdLiveSound();
        if (isWaiting) return void join();
        connection?.sync();
        connection?.hear();
      });
      const stopMisses = onNoPicture(() => connection?.reopenCamera());
      stopVisit = () => {
        stopFollowing();
        stopMisses();
        releaseSound();
      };
      liveVisits.add(visit);
      void join();
    },

    leave() {
      disconnect(OUTSIDE);
      liveVisits.delete(visit);
      stopVisit?.();
      stopVisit = null;
    },

    flip: () => void flip(),
    hear: () => connection?.hear(),
  };
  return visit;
}
