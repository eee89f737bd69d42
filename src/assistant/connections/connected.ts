import { createStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { changeAnswer, readNow } from "../../services/server-data/changes";
import { type AssistantMe, readMe } from "../assistant-client";

const keyOf = ({ deviceKey }: Session) => [deviceKey, "connected"] as const;

/** What the server has on. */
export const readConnected = (session: Session): Promise<AssistantMe> =>
  readNow(keyOf(session), () => readMe(session));

/** Takes what has been changed there. */
export const hearConnected = (session: Session, changed: Partial<AssistantMe>): void =>
  changeAnswer<AssistantMe>(keyOf(session), (me) => ({ ...me, ...changed }));

export type Chip = "texts" | "calendar" | "budget";

/**
 * What the user has connected, as far as the app knows: what is missing hasn't been told yet. It outlives
 * the screen that shows it.
 */
export function createConnected() {
  const state = createStore({
    /** This phone sends them to the assistant. */
    areTextsOn: undefined as boolean | undefined,
    isCalendarOn: undefined as boolean | undefined,
    isGmailOn: undefined as boolean | undefined,
    gmailEmail: "",
    /** An amount such as "5000.00"; "" for none. */
    budget: undefined as string | undefined,
    /** What is typed for the budget; null while its row is closed. */
    typedBudget: null as string | null,
    /** The chips that are at it. */
    working: [] as readonly Chip[],
  });
  let changes = 0;
  let rest: Promise<unknown> = Promise.resolve();

  return {
    state,

    /** Does what a chip is for, once however often it is pressed. */
    async work(chip: Chip, job: () => Promise<void>): Promise<void> {
      const { working } = state.get();
      if (working.includes(chip)) return;
      state.change({ working: [...working, chip] });
      changes += 1;
      const done = job().finally(() => {
        changes += 1;
        state.change({ working: state.get().working.filter((other) => other !== chip) });
      });
      rest = Promise.allSettled([rest, done]);
      return done;
    },

    /** Waits for all that is under way, and for what begins meanwhile. */
    async settled(): Promise<void> {
      let awaited: typeof rest;
      do {
        awaited = rest;
        await awaited;
      } while (awaited !== rest);
    },

    /**
     * Tells whether the user has changed nothing from now on: what the server was asked before a
     * change, it may answer without it.
     */
    watchChanges(): () => boolean {
      const before = changes;
      return () => changes === before;
    },
  };
}

export type Connected = ReturnType<typeof createConnected>;
