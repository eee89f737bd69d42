import { createStore } from "../platform/store";
import { ApiError, isRefusedKey } from "../services/http/api-error";
import { isPageText } from "../services/http/ask";
import { failureText } from "../services/http/failure-text";
import type { Session } from "../services/http/session";
import {
  type CreatorPack,
  cancelCreatorPack,
  createCreatorPack,
  deleteCreatorPack,
  getCreatorPack,
} from "./analyses-client";
import { packFailureMessage } from "./job-progress";
import { isWaitingStatus } from "./status-label";
import type { PickedMedia } from "./types";
import { uploadCreatorMedia } from "./upload-media";

/** Between an answer and the next question. */
const POLL_STEP_MS = 1600;
const POLL_GIVE_UP_MS = 360_000;
const POLL_MAX_ERRORS = 5;

const IDLE = {
  /** The analysis that is open. */
  pack: null as CreatorPack | null,
  /** One is being begun, opened or followed. */
  isWorking: false,
  /** From 0 to 100 while a file goes up, else null. */
  uploadPercent: null as number | null,
  /** The analysis covers the rest of the screen. */
  isShown: false,
  isStopping: false,
  isDeleting: false,
  error: "",
};

/** What the lists of analyses hear of it. */
export interface AnalysisLists {
  /** An analysis is new. */
  add: (pack: CreatorPack) => void;
  /** More is known of one. */
  show: (pack: CreatorPack) => void;
  remove: (packId: string) => void;
  reload: () => void;
}

/**
 * One analysis at a time: begun or opened, followed until it is done, stopped or thrown away. What
 * comes late for one that isn't open any more changes the lists alone.
 */
export function createAnalysisJob(session: Session, lists: AnalysisLists) {
  const state = createStore(IDLE);
  let turn = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** Leaves whatever was under way; tells from then on whether this is still the latest. */
  function takeTurn(): () => boolean {
    clearTimeout(timer);
    turn += 1;
    const mine = turn;
    return () => turn === mine;
  }

  /** Shows an analysis as it has just come, and follows one that isn't done. */
  function settle(pack: CreatorPack, isLatest: () => boolean, since = Date.now()): void {
    const { status } = pack.analysis;
    const isWaiting = isWaitingStatus(status);
    state.change({
      pack,
      isWorking: isWaiting,
      ...(status === "failed" && { error: packFailureMessage(pack) }),
    });
    if (isWaiting) follow(pack.id, isLatest, since);
  }

  function follow(packId: string, isLatest: () => boolean, since = Date.now(), errors = 0): void {
    clearTimeout(timer);
    timer = setTimeout(async () => {
      try {
        const pack = await getCreatorPack(session, packId);
        if (!isLatest()) return;
        lists.show(pack);
        // Asked first: the phone may have slept while the server was at it.
        const isLate = Date.now() - since > POLL_GIVE_UP_MS;
        if (isLate && isWaitingStatus(pack.analysis.status)) {
          giveUp("This is taking too long. Open it from Recent in a minute.");
        } else settle(pack, isLatest, since);
      } catch (failure) {
        if (!isLatest()) return;
        if (errors + 1 < POLL_MAX_ERRORS) follow(packId, isLatest, since, errors + 1);
        else giveUp(wordsOf(failure, "Could not refresh the pack"));
      }
    }, POLL_STEP_MS);
  }

  const giveUp = (error: string) => state.change({ isWorking: false, error });
  const close = () => state.change({ isShown: false });

  /** Begins an analysis, and shows it once the server has it. */
  async function begin(create: (isLatest: () => boolean) => Promise<CreatorPack>): Promise<void> {
    const isLatest = takeTurn();
    state.change({ ...IDLE, isWorking: true });
    try {
      const pack = await create(isLatest);
      lists.add(pack);
      if (!isLatest()) return;
      state.change({ uploadPercent: null, isShown: true });
      settle(pack, isLatest);
    } catch (failure) {
      // The answer may be lost, and the analysis under way.
      lists.reload();
      if (isLatest()) state.set({ ...IDLE, error: startFailure(failure) });
    }
  }

  return {
    state,
    complain: (error: string) => state.change({ error }),
    close,
    /** The screen has gone: nothing is followed any more. */
    leave: () => void takeTurn(),

    analyzeLink: (url: string, notes: string) =>
      begin(() => createCreatorPack(session, { url, notes: notes.trim() })),

    analyzeFile: (file: PickedMedia, notes: string) =>
      begin((isLatest) => {
        state.change({ uploadPercent: 0 });
        return uploadCreatorMedia(session, file, notes.trim(), (share) => {
          // All of it is up only when the server says so.
          if (isLatest()) state.change({ uploadPercent: Math.min(99, Math.round(share * 100)) });
        });
      }),

    /** Another file or link is chosen. */
    forget(): void {
      takeTurn();
      state.set(IDLE);
    },

    async open(packId: string): Promise<void> {
      if (!packId) return;
      const isLatest = takeTurn();
      state.set({ ...IDLE, isShown: true, isWorking: true });
      try {
        const pack = await getCreatorPack(session, packId);
        lists.show(pack);
        if (isLatest()) settle(pack, isLatest);
      } catch (failure) {
        if (isLatest()) giveUp(wordsOf(failure, "Could not open that analysis"));
      }
    },

    async stop(): Promise<void> {
      const { pack, isStopping } = state.get();
      if (!pack || isStopping) return;
      const isLatest = takeTurn();
      state.change({ isStopping: true, error: "" });
      try {
        const stopped = await cancelCreatorPack(session, pack.id);
        lists.show(stopped);
        if (isLatest()) state.set({ ...IDLE, pack: stopped });
      } catch (failure) {
        if (!isLatest()) return;
        state.change({
          isStopping: false,
          error: wordsOf(failure, "Could not stop that analysis"),
        });
        follow(pack.id, isLatest);
      }
    },

    async remove(): Promise<void> {
      const { pack, isDeleting } = state.get();
      if (!pack || isDeleting) return;
      const isLatest = takeTurn();
      state.change({ isDeleting: true, error: "" });
      try {
        await deleteCreatorPack(session, pack.id);
        lists.remove(pack.id);
        if (state.get().pack?.id === pack.id) {
          takeTurn();
          state.set(IDLE);
        }
      } catch (failure) {
        const error = wordsOf(failure, "Could not delete that analysis");
        if (isLatest()) state.change({ isDeleting: false, error });
      }
    },
  };
}

export type AnalysisJob = ReturnType<typeof createAnalysisJob>;

/** A proxy's page says nothing that a user could read. */
export function wordsOf(failure: unknown, sentence: string): string {
  const words = failureText(failure, sentence);
  return isPageText(words) ? sentence : words;
}

function startFailure(failure: unknown): string {
  if (failure instanceof ApiError && isRefusedKey(failure)) {
    return "Session expired. Sign out and sign back in, then try again.";
  }
  return wordsOf(failure, "Analyze failed");
}
