import { useEffect, useState } from "react";
import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import { latestOnly } from "../../platform/latest-only";
import { createListeners, createStore, useStore } from "../../platform/store";
import { ApiError } from "../../services/http/api-error";
import { serverWords } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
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

/** Of each analysis. Its answers cost credits: they wait there for who is taken away meanwhile. */
const panelOf = keptByAccount(() => ({
  write: createStore<LineWrite | null>(null),
  /** What brought no answer. Only who looks on is told. */
  failures: createListeners<LineWrite>(),
  leaveLast: latestOnly(),
}));

/** Works on one line at a time. Only what was asked for last can fill the panel. */
export function useLineWriter(session: Session, packId: string) {
  const panel = panelOf(session, packId);
  const [failed, setFailed] = useState<LineWrite | null>(null);
  useEffect(() => panel.failures.subscribe(setFailed), [panel]);
  const write = useStore(panel.write) ?? failed;

  async function run({ lineId, action }: Omit<LineWrite, "phase">, text: string, tone: string) {
    const draft = text.trim();
    if (!draft) return;
    const open = { lineId, action };
    const isLatest = panel.leaveLast();
    setFailed(null);
    panel.write.set({ ...open, phase: { name: "thinking" } });
    const mode = action.id;
    const answer = await postSuggest(session, buildWriterSuggestCall({ draft, mode, tone })).then(
      ({ suggestions }) => {
        const results = takeSuggestions(mode, suggestions);
        return { results, note: results.length > 0 ? "" : NOTHING_CAME };
      },
      (failure) => ({ results: [], note: writeFailure(failure, action) }),
    );
    if (!isLatest()) return;
    const end: LineWrite = { ...open, phase: { name: "results", ...answer } };
    panel.write.set(answer.note ? null : end);
    if (answer.note) panel.failures.tell(end);
  }

  return {
    write,
    close() {
      panel.leaveLast();
      setFailed(null);
      panel.write.set(null);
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
      const isLatest = panel.leaveLast();
      const { list } = action.choice;
      const stored = await getSharedItem(WRITER_SUGGESTION_PREF_KEYS[list]).catch(() => "");
      if (!isLatest()) return;
      panel.write.set({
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
  if (failure instanceof ApiError && failure.status === 402) {
    return "Out of credits. Top up to keep going.";
  }
  return serverWords(failure, `Could not ${verb}. Check your connection.`);
}
