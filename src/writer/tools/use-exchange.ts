import { useEffect, useState } from "react";
import { useStore, useStoreText } from "../../platform/store";
import { useDrafts } from "../../services/drafts";
import type { Session } from "../../services/http/session";
import { postSuggest } from "../../services/writing/suggest-client";
import { useCopied } from "../use-copied";
import { exchangeOf, type SendingTool } from "./exchange";
import { NO_ANSWER, NO_FAILURE, type Outcome, readAnswer, readFailure } from "./outcome";
import type { ToneChoice } from "./tone-choices";

interface ExchangeOptions extends Session {
  tone?: string;
  initialDraft?: string;
  onBack: () => void;
}

export type Exchange = ReturnType<typeof useExchange>;

const NO_TURN = { sent: "", ...NO_ANSWER, ...NO_FAILURE };

/** A tool's exchange as its page shows it, and what the user copies of the answer. */
export function useExchange(
  tool: SendingTool,
  { initialDraft, onBack, tone, ...session }: ExchangeOptions,
) {
  const { state, onEnd, ...exchange } = exchangeOf(session, tool);
  const now = useStore(state);
  const [begunOn] = useState(() => exchange.draftFor(initialDraft));
  const blank = initialDraft ?? tool.sample ?? "";
  const inField = (on: string) => exchange.shownOn(on) ?? (on || blank);
  const draft = useDrafts(() => inField(begunOn));
  const [note, setNote] = useState("");
  const [shown, setShown] = useState(0);
  const { copied, copy, forgetCopy } = useCopied();
  const [failure, setFailure] = useState(NO_FAILURE);
  useEffect(() => onEnd(setFailure), [onEnd]);

  // What was sent of another text than the page was opened with has no place here.
  const isOwn = !initialDraft?.trim() || now.sentOn === begunOn;
  const hasTurn = isOwn && (now.busy || now.results.length > 0 || failure.error !== "");
  const turn = { ...now, ...failure, ...(!hasTurn && NO_TURN) };

  const typeDraft = (text: string) => {
    exchange.fieldOn(begunOn).type(text);
    setNote("");
  };

  function start(text: string, on: string): void {
    const sent = text.trim();
    if (state.get().busy) return;
    setNote(sent ? "" : tool.emptyNote);
    if (!sent) return;
    setShown(0);
    setFailure(NO_FAILURE);
    forgetCopy();
    // A draft that came back after a failure goes out with this too.
    const typed = inField(on);
    const isTyped = typed.trim() === sent;
    if (isTyped) exchange.fieldOn(on).type(typed);
    void exchange.send(on, isTyped ? typed : sent, () => ask(session, tool, sent, tone));
  }

  return {
    ...turn,
    draft,
    typeDraft,
    note,
    send: () => start(inField(begunOn), begunOn),
    /** Leaves other words in the field as they are. */
    sendAgain: () => turn.sent && start(turn.sent, now.sentOn),
    leave() {
      exchange.leave(begunOn);
      onBack();
    },
    /** Which of the versions is on show. */
    shown,
    showNext: (count: number) => {
      setShown((shown + 1) % count);
      forgetCopy();
    },
    copied,
    copy,
    forgetCopy,
  };
}

async function ask(
  session: Session,
  { mode, playbook, ...deed }: SendingTool,
  draft: string,
  tone?: string,
): Promise<Outcome> {
  try {
    return readAnswer(await postSuggest(session, { draft, mode, tone, tool_id: playbook }), mode);
  } catch (failure) {
    return readFailure(failure, deed);
  }
}

/** The tone that the user picks on a tool's page; "" until they do. */
export function usePickedTone(tool: SendingTool, session: Session) {
  const { state } = exchangeOf(session, tool);
  const picked = useStoreText(state, ({ tone }) => tone);
  return [picked, (tone: string) => state.change({ tone })] as const;
}

/** The exchange of a tool that offers tones: in the one that was picked or asked for, else in its first. */
export function useTonedExchange(
  tool: SendingTool,
  tones: readonly ToneChoice[],
  options: ExchangeOptions,
) {
  const [picked, pickTone] = usePickedTone(tool, options);
  const asked = (picked || options.tone)?.trim().toLowerCase();
  const { id: tone } = tones.find(({ id }) => id === asked) ?? tones[0];
  return { tone, pickTone, exchange: useExchange(tool, { ...options, tone }) };
}
