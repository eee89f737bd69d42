import { useRef, useState } from "react";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { postSuggest } from "../../services/writing/suggest-client";
import { useCopied } from "../use-copied";
import { NO_OUTCOME, type Outcome, readAnswer, readFailure, type ToolDeed } from "./outcome";
import { type TypedText, useTypedText } from "./typed-text";

/** A writer's tool as the server knows it, and as its messages speak of it. */
export interface SendingTool extends ToolDeed {
  mode: string;
  /** The playbook that a brand writes by. */
  playbook?: string;
  emptyNote: string;
}

interface ExchangeOptions extends Session {
  tone?: string;
  initialDraft?: string;
  typed?: TypedText;
}

export type Exchange = ReturnType<typeof useExchange>;

/** A draft on its way to the server and back, and what the user copies of the answer. */
export function useExchange(
  tool: SendingTool,
  { initialDraft = "", typed, ...asked }: ExchangeOptions,
) {
  const field = useTypedText(typed);
  const draft = useStore(field) ?? initialDraft;
  const [note, setNote] = useState("");
  const [sending, setSending] = useState({ sent: "", busy: false, ...NO_OUTCOME });
  const [shown, setShown] = useState(0);
  const { copied, copy, forgetCopy } = useCopied();
  // Two presses can come before the next drawing.
  const inFlight = useRef(false);

  const typeDraft = (text: string) => {
    field.set(text);
    setNote("");
  };

  /** False when there was nothing to send, or a draft is still away. */
  const start = (text: string): boolean => {
    const sent = text.trim();
    if (inFlight.current) return false;
    if (!sent) {
      setNote(tool.emptyNote);
      return false;
    }
    inFlight.current = true;
    setNote("");
    setShown(0);
    forgetCopy();
    setSending({ sent, busy: true, ...NO_OUTCOME });
    void ask(tool, sent, asked).then((outcome) => {
      inFlight.current = false;
      setSending({ sent, busy: false, ...outcome });
      // Nobody should have to type a draft again that came to nothing.
      if (outcome.error && !field.get()) field.set(sent);
    });
    return true;
  };

  return {
    draft,
    typeDraft,
    note,
    ...sending,
    send: () => {
      if (start(draft)) field.set("");
    },
    /** Leaves the field as it is. */
    sendAgain: () => {
      if (sending.sent) start(sending.sent);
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
  { mode, playbook, ...deed }: SendingTool,
  draft: string,
  { tone, ...session }: ExchangeOptions,
): Promise<Outcome> {
  const request = { draft, mode, tone, tool_id: playbook };
  try {
    return readAnswer(await postSuggest(session, request), mode);
  } catch (failure) {
    return readFailure(failure, deed);
  }
}
