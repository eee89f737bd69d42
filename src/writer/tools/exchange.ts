import { createListeners, createStore } from "../../platform/store";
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

/**
 * What goes on in a tool: the text in its field, what was sent last, and what came of it. It belongs to
 * the account and the tool, and outlives the page that shows it.
 */
function createExchange() {
  const state = createStore({
    /** What stands in the field, by the draft that it was begun on: opened with another, it begins anew. */
    typed: new Map<string, string>(),
    /** The draft on which stood what was sent last. */
    sentOn: "",
    /** The tone that the user has picked; "" while it is the tool's own. */
    tone: "",
    sent: "",
    busy: false,
    ...NO_ANSWER,
  });
  const failures = createListeners<Failure>();
  /** Without a text the field begins anew. */
  const type = (draft: string, text?: string) => {
    const typed = new Map(state.get().typed);
    if (text === undefined) typed.delete(draft);
    else typed.set(draft, text);
    state.change({ typed });
  };
  const isBlank = (draft: string) => !state.get().typed.get(draft)?.trim();

  return {
    state,
    type,
    /** Hears how each send has failed, if it has. Only who looks on is told: it isn't kept. */
    onEnd: failures.subscribe,

    /** The draft that the field stands on: without a new one it goes on with what was left there. */
    draftFor(given = ""): string {
      const { typed, busy, sentOn } = state.get();
      if (given.trim()) return given;
      if (busy) return sentOn;
      return [...typed.keys()].find((draft) => !isBlank(draft)) ?? "";
    },

    /** One thing at a time. A failure gives the text back to its field, as it was typed there. */
    async send(draft: string, text: string, ask: () => Promise<Outcome>): Promise<void> {
      if (state.get().busy) return;
      state.change({ sentOn: draft, sent: text.trim(), busy: true, ...NO_ANSWER });
      const { results, reminder, ...failure } = await ask();
      state.change({ busy: false, results, reminder });
      if (failure.error && isBlank(draft)) type(draft, text);
      failures.tell(failure);
    },

    /**
     * The user has gone back: an empty field begins with its draft again the next time, unless that was
     * sent. Its answer is there then, and nobody pays for it twice.
     */
    leave(draft: string): void {
      const { sent, sentOn } = state.get();
      if (isBlank(draft) && !(sent && sentOn === draft)) type(draft);
      state.change({ tone: "" });
    },

    /** Nothing stands in the field, and nothing can come back to it. */
    isFree: (draft: string): boolean => isBlank(draft) && !state.get().busy,
  };
}

type KeptExchange = ReturnType<typeof createExchange>;

const exchangeAt = keptByAccount(createExchange, { isTyped: true });

export const exchangeOf = (
  session: Session,
  { mode, playbook = "", style = "" }: Pick<SendingTool, "mode" | "playbook" | "style">,
): KeptExchange => exchangeAt(session, mode, playbook, style);

/**
 * What stands in one field goes along to another, unless that has a text of its own, or has the answer to
 * this one already.
 */
export function moveText(from: KeptExchange, to: KeptExchange, given?: string): void {
  const draft = from.draftFor(given);
  const text = from.state.get().typed.get(draft);
  if (!text?.trim() || !to.isFree(draft) || to.state.get().sent === text.trim()) return;
  to.type(draft, text);
  from.type(draft);
}
