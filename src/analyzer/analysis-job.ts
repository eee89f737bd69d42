import { latestOnly } from "../platform/latest-only";
import { untilMovedOn } from "../platform/moved-on";
import { createStore } from "../platform/store";
import { answerOrLook, removeOrLook } from "../services/answer-or-look";
import { isRefusedKey, isShutOut } from "../services/http/api-error";
import { failureText } from "../services/http/failure-text";
import type { Session } from "../services/http/session";
import { readNow, type ServerKey, showMade, writeNow } from "../services/server-data/changes";
import { pauseAfter } from "../services/server-data/pause-after";
import {
  type CreatorPack,
  cancelCreatorPack,
  deleteCreatorPack,
  getCreatorPack,
} from "./analyses-client";
import { packFailureMessage } from "./job-progress";
import { isWaitingStatus } from "./status-label";

/** Between an answer and the next question. */
const POLL_STEP_MS = 1600;
const POLL_GIVE_UP_MS = 360_000;
/** A line that is lost for some seconds is no news. */
const TOLD_FAILURES = 3;

const NOTHING_OPEN = {
  /** The analysis that is open; null also while it is on its way. */
  pack: null as CreatorPack | null,
  /** One is being begun, is on its way here, or is followed until it is done. */
  isWorking: false,
  /** It covers the rest of the screen. */
  isShown: false,
  isStopping: false,
  error: "",
  /** It comes from a list, and not from what stands in the fields. */
  isListed: false,
};

/** What the lists of analyses hear of it. */
interface AnalysisLists {
  add: (pack: CreatorPack) => void;
  /** Only where it is listed: an old one may stand on a page that wasn't loaded. */
  show: (pack: CreatorPack) => void;
  remove: (packId: string) => void;
  reload: () => void;
}

/**
 * One analysis at a time: begun or opened, followed until it is done, stopped or thrown away. What
 * comes late for one that isn't open any more changes the lists alone.
 */
export function createAnalysisJob(session: Session, lists: AnalysisLists) {
  const state = createStore(NOTHING_OPEN);
  const keyOf = (packId: string): ServerKey => [session.deviceKey, "analysis", packId];
  const read = (packId: string) => readNow(keyOf(packId), () => getCreatorPack(session, packId));
  const leaveJob = latestOnly();
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** Leaves whatever was under way; tells from then on whether this is still the latest. */
  function leaveLast(): () => boolean {
    clearTimeout(timer);
    return leaveJob();
  }

  /** Shows an analysis as it has just come, and follows one that isn't done. */
  function settle(pack: CreatorPack, isLatest: () => boolean): void {
    const { status } = pack.analysis;
    const isWorking = isWaitingStatus(status);
    state.change({ pack, isWorking });
    if (status === "failed") state.change({ error: packFailureMessage(pack) });
    if (isWorking) follow(pack.id, isLatest);
  }

  /**
   * Asks for an analysis until it is done, also while that fails; only a refusal is the end of it.
   *
   * @param failures how often it was asked for in vain just now
   */
  function follow(packId: string, isLatest: () => boolean, failures = 0): void {
    let since = Date.now();
    const askIn = (pause: number) => {
      timer = setTimeout(ask, pause);
    };

    async function ask(): Promise<void> {
      try {
        const pack = await read(packId);
        // It may have been stopped since it was asked for.
        if (!isLatest()) return;
        lists.show(pack);
        if (failures > 0) state.change({ error: "" });
        failures = 0;
        if (!isWaitingStatus(pack.analysis.status)) {
          settle(pack, isLatest);
          lists.reload();
          return;
        }
        state.change({ pack, isWorking: true });
        // Only after an answer: the phone may have slept while the server got it done.
        if (Date.now() - since <= POLL_GIVE_UP_MS) askIn(POLL_STEP_MS);
        else {
          const error = "This is taking too long. Open it from Recent in a minute.";
          state.change({ isWorking: false, error });
        }
      } catch (failure) {
        if (isLatest()) missAgain(failure);
      }
    }

    function missAgain(failure: unknown): void {
      failures += 1;
      // Nobody knows what the server has done meanwhile.
      since = Date.now();
      const error = failureText(failure, "Could not refresh the pack");
      if (isShutOut(failure)) {
        state.change({ pack: null, isWorking: false, error });
        lists.reload();
        return;
      }
      if (failures >= TOLD_FAILURES) state.change({ error });
      askIn(pauseAfter(failures));
    }
    askIn(failures > 0 ? pauseAfter(failures) : POLL_STEP_MS);
  }

  /** Nothing is open any more. */
  function forget(): void {
    leaveLast();
    state.set(NOTHING_OPEN);
  }

  let openedId = "";
  async function open(packId: string): Promise<void> {
    if (!packId) return;
    openedId = packId;
    const isLatest = leaveLast();
    state.set({ ...NOTHING_OPEN, isShown: true, isWorking: true, isListed: true });
    try {
      const pack = await read(packId);
      lists.show(pack);
      if (isLatest()) settle(pack, isLatest);
    } catch (failure) {
      if (!isLatest()) return;
      const error = failureText(failure, "Could not open that analysis");
      state.change({ isWorking: false, error });
      if (!isShutOut(failure)) follow(packId, isLatest, 1);
    }
  }

  return {
    state,
    forgetError: () => state.change({ error: "" }),

    /** The page below tells only of what was begun there; the lists follow the others. */
    close(): void {
      const { pack, isListed } = state.get();
      if (isListed) {
        leaveLast();
        state.set({ ...NOTHING_OPEN, pack });
      } else state.change({ isShown: false });
    },

    /** The screen has gone: nothing is followed any more. */
    leave: () => void leaveLast(),

    forget,

    /** Shows a new analysis once the server has it, unless something else was opened meanwhile. */
    async begin(create: () => Promise<CreatorPack>): Promise<void> {
      const isLatest = leaveLast();
      const isWanted = untilMovedOn();
      state.set({ ...NOTHING_OPEN, isWorking: true });
      try {
        const pack = await create();
        showMade(keyOf(pack.id), pack);
        lists.add(pack);
        if (!isLatest()) return;
        state.change({ isShown: isWanted() });
        settle(pack, isLatest);
      } catch (failure) {
        // The answer may be lost, and the analysis under way.
        lists.reload();
        if (isLatest()) state.change({ isWorking: false });
        if (!isRefusedKey(failure)) throw failure;
        throw new Error("Session expired. Sign out and sign back in, then try again.");
      }
    },

    open,
    /** For who doesn't wait until it comes by itself. */
    openAgain: () => open(openedId),

    /** Hours can have gone by: the analysis that shows is asked for anew, whatever has become of it. */
    renew(): void {
      const { pack, isShown, isStopping } = state.get();
      if (pack && isShown && !isStopping) follow(pack.id, leaveLast(), 1);
    },

    async stop(): Promise<void> {
      const { pack, isWorking, isStopping } = state.get();
      if (!pack || !isWorking || isStopping) return;
      const isLatest = leaveLast();
      state.change({ isStopping: true, error: "" });
      try {
        const stop = () =>
          answerOrLook(
            () => cancelCreatorPack(session, pack.id),
            async () => {
              const now = await getCreatorPack(session, pack.id);
              return isWaitingStatus(now.analysis.status) ? null : now;
            },
          );
        const stopped = await writeNow(keyOf(pack.id), stop);
        lists.show(stopped);
        if (isLatest()) state.set({ ...NOTHING_OPEN, pack: stopped });
      } catch (failure) {
        if (!isLatest()) return;
        const error = failureText(failure, "Could not stop that analysis");
        state.change({ isStopping: false, error });
        follow(pack.id, isLatest);
      }
    },

    /** Throws the open analysis away. */
    async remove(): Promise<void> {
      const { pack } = state.get();
      if (!pack) return;
      await removeOrLook(
        () => deleteCreatorPack(session, pack.id),
        () => getCreatorPack(session, pack.id),
      );
      lists.remove(pack.id);
      // It may have been left and opened again.
      if (state.get().pack?.id === pack.id) forget();
    },
  };
}

export type AnalysisJob = ReturnType<typeof createAnalysisJob>;
