import { createListeners, createStore } from "../../platform/store";
import { draftAt, draftsWithin } from "../../services/drafts";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
import { type Failure, NO_ANSWER, type Outcome, type ToolDeed } from "./outcome";

/** A writer's tool as the server knows it, and as its messages speak of it. */
export interface SendingTool extends ToolDeed {
  mode: string;
  /** The playbook that a brand writes by. */
  playbook?: string;
  /** Where each style has a page of its own. */
  style?: string;
  /** Stands in the field when the tool is opened without a draft. */
  sample?: string;
  emptyNote: string;
}

/** What was sent last from a tool, and what came of it: it outlives the page that shows it. */
const turnAt = keptByAccount(
  () => ({
    state: createStore({
      /** The draft on which stood what was sent last. */
      sentOn: "",
      /** The tone that the user has picked; "" while it is the tool's own. */
      tone: "",
      sent: "",
      busy: false,
      ...NO_ANSWER,
    }),
    failures: createListeners<Failure>(),
  }),
  { isTyped: true },
);

/** What goes on in a tool of an account: what stands in its field, what was sent last, and what came of it. */
export function exchangeOf(
  session: Session,
  { mode, playbook = "", style = "" }: Pick<SendingTool, "mode" | "playbook" | "style">,
) {
  const { state, failures } = turnAt(session, mode, playbook, style);
  const key = [session.deviceKey, "writer tool", mode, playbook, style] as const;
  /** The field by the draft that it was begun on: opened with another, it begins anew. */
  const fieldOn = (draft: string) => draftAt(...key, draft);
  /**
   * What the field shows; nothing unless the user has typed. What is being sent waits there out of sight: Android may
   * end the app before it is answered.
   */
  function shownOn(draft: string): string | undefined {
    const { busy, sentOn, sent } = state.get();
    const typed = fieldOn(draft).typed();
    return busy && sentOn === draft && typed?.trim() === sent ? "" : typed;
  }
  const isBlank = (draft: string) => !shownOn(draft)?.trim();

  return {
    state,
    fieldOn,
    shownOn,
    /** Hears how each send has failed, if it has. Only who looks on is told: it isn't kept. */
    onEnd: failures.subscribe,

    /** The draft that the field stands on: without a new one it goes on with what was left there. */
    draftFor(given = ""): string {
      const { busy, sentOn } = state.get();
      if (given.trim()) return given;
      if (busy) return sentOn;
      return draftsWithin(...key).find((draft) => !isBlank(draft)) ?? "";
    },

    /** One thing at a time. After a failure the text is back in its field, as it was typed there. */
    async send(draft: string, text: string, ask: () => Promise<Outcome>): Promise<void> {
      if (state.get().busy) return;
      const field = fieldOn(draft);
      const sent = text.trim();
      state.change({ sentOn: draft, sent, busy: true, ...NO_ANSWER });
      const { results, reminder, ...failure } = await ask();
      if (!failure.error && field.get().trim() === sent) field.type("");
      state.change({ busy: false, results, reminder });
      if (failure.error && isBlank(draft)) field.type(text);
      failures.tell(failure);
    },

    /**
     * The user has gone back: an empty field begins with its draft again the next time, unless that was
     * sent. Its answer is there then, and nobody pays for it twice.
     */
    leave(draft: string): void {
      const { sent, sentOn } = state.get();
      if (isBlank(draft) && !(sent && sentOn === draft)) fieldOn(draft).forget();
      state.change({ tone: "" });
    },

    /** Nothing stands in the field, and nothing can come back to it. */
    isFree: (draft: string): boolean => isBlank(draft) && !state.get().busy,
  };
}

type ToolExchange = ReturnType<typeof exchangeOf>;

/**
 * What stands in one field goes along to another, unless that has a text of its own, or has the answer to
 * this one already.
 */
export function moveText(from: ToolExchange, to: ToolExchange, given?: string): void {
  const draft = from.draftFor(given);
  const text = from.shownOn(draft);
  if (!text?.trim() || !to.isFree(draft) || to.state.get().sent === text.trim()) return;
  to.fieldOn(draft).type(text);
  from.fieldOn(draft).forget();
}
