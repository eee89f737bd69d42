import { useEffect, useRef, useState } from "react";
import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { postSuggest, type Suggestion } from "../../services/writing/suggest-client";
import { WRITER_SUGGESTION_PREF_KEYS } from "../../services/writing/writer-catalog";
import { resolveWriterSuggestions } from "../../services/writing/writer-lists";
import { takeSuggestions } from "../../writer/suggest/suggest-answers";
import { buildWriterSuggestCall } from "../../writer/suggest/suggest-calls";
import type { WriteAction } from "./write-actions";

/** The writer's panel under one line. */
export interface LineWrite {
  lineId: string;
  action: WriteAction;
  phase:
    | { name: "picking"; options: readonly string[] }
    | { name: "thinking" }
    | { name: "results"; results: readonly Suggestion[]; note: string };
}

/** Works on one line at a time. Only what was asked for last can fill the panel. */
export function useLineWriter(session: Session) {
  const [write, setWrite] = useState<LineWrite | null>(null);
  const turn = useRef(0);
  useEffect(
    () => () => {
      turn.current += 1;
    },
    [],
  );

  async function run({ lineId, action }: Omit<LineWrite, "phase">, text: string, tone: string) {
    const draft = text.trim();
    if (!draft) return;
    const open = { lineId, action };
    turn.current += 1;
    const mine = turn.current;
    setWrite({ ...open, phase: { name: "thinking" } });
    const mode = action.id;
    const answer = await postSuggest(session, buildWriterSuggestCall({ draft, mode, tone })).then(
      ({ suggestions }) => {
        const results = takeSuggestions(mode, suggestions);
        return { results, note: results.length > 0 ? "" : NOTHING_CAME };
      },
      (failure) => ({ results: [], note: writeFailure(failure, action) }),
    );
    if (turn.current === mine) setWrite({ ...open, phase: { name: "results", ...answer } });
  }

  return {
    write,
    close() {
      turn.current += 1;
      setWrite(null);
    },
    /** Opens the panel of a line, with a choice first where there is one. */
    async begin(lineId: string, text: string, action: WriteAction) {
      if (!text.trim()) return;
      const open = { lineId, action };
      if (!action.choice) {
        const isAtIt = write?.phase.name === "thinking" && write.lineId === lineId;
        // Every answer costs a credit: a double tap asks for one.
        if (isAtIt && write.action === action) return;
        return run(open, text, "");
      }
      turn.current += 1;
      const mine = turn.current;
      const { list } = action.choice;
      const stored = await getSharedItem(WRITER_SUGGESTION_PREF_KEYS[list]).catch(() => "");
      if (turn.current !== mine) return;
      setWrite({
        ...open,
        phase: { name: "picking", options: resolveWriterSuggestions(list, stored) },
      });
    },
    /** The line may have been edited while the panel asked. */
    choose: (text: string, tone: string) => write && run(write, text, tone),
  };
}

const NOTHING_CAME = "Nothing came back. Try again in a moment.";

function writeFailure(failure: unknown, { verb }: WriteAction): string {
  const { status, message } = failure instanceof ApiError ? failure : { status: 0, message: "" };
  if (status === 402) return "Out of credits. Top up to keep going.";
  return message.trim() || `Could not ${verb}. Check your connection.`;
}
