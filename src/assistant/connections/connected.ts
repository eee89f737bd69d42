import { createStore } from "../../platform/store";

/** What the user has connected, as far as the app knows. */
export function createConnected() {
  const state = createStore({
    areTextsOn: false,
    isCalendarOn: false,
    isGmailOn: false,
    gmailEmail: "",
    /** An amount such as "5000.00"; "" for none. */
    budget: "",
  });
  let changes = 0;
  return {
    state,
    /** The user has changed something, at the server too. */
    change(members: Partial<ReturnType<typeof state.get>>): void {
      changes += 1;
      state.change(members);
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
