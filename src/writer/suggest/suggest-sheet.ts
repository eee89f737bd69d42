/** What the suggest sheet holds while it shows, and how it starts and stops what it does. */
import { latestOnly } from "../../platform/latest-only";
import { createStore, type Store } from "../../platform/store";
import type { Session } from "../../services/http/session";
import type { Suggestion } from "../../services/writing/suggest-client";
import type { WriterSuggestionMode } from "../../services/writing/writer-catalog";
import { actionNeedsDraft, type SuggestActionId } from "./suggest-actions";
import type { SourceLine, SuggestIdentity } from "./suggest-calls";

/** The chat screen beneath the sheet, with its chat as it is now. */
export interface SheetHost extends SuggestIdentity, Session {
  draft: string;
  messages: readonly SourceLine[];
  /** The same, once a chat that is still loading is there. */
  loadMessages?: () => Promise<readonly SourceLine[]>;
  /** Takes a text in place of the draft. */
  onInsert: (text: string) => void;
}

/** What the sheet is at, for which action. */
export type SheetPhase =
  | { name: "idle" }
  | { name: "thinking"; action: SuggestActionId }
  | { name: "listening"; action: "voice"; heard: string }
  | { name: "picking"; action: WriterSuggestionMode; variants: string[] }
  | { name: "suggestions"; action: SuggestActionId; tone: string; suggestions: Suggestion[] };

export const IDLE: SheetPhase = { name: "idle" };

interface SheetView {
  selected: SuggestActionId;
  phase: SheetPhase;
  /** One line of feedback. */
  note: string;
}

export interface SuggestSheet {
  view: Store<SheetView>;
  host: SheetHost;
  /** Of a draft that the user had translated: a fix of a Hindi line stays Hindi. */
  language: string;
  /** An answer to anything but the latest comes too late. */
  leaveLast: ReturnType<typeof latestOnly>;
  stopListening: (() => void) | null;
}

export const createSuggestSheet = (host: SheetHost): SuggestSheet => ({
  view: createStore<SheetView>({ selected: "suggest", phase: IDLE, note: "" }),
  host,
  language: "",
  leaveLast: latestOnly(),
  stopListening: null,
});

/** Ends whatever goes on. The answer tells whether this is still the latest that was started. */
export function startTurn(sheet: SuggestSheet): () => boolean {
  sheet.stopListening?.();
  sheet.stopListening = null;
  return sheet.leaveLast();
}

export function cancel(sheet: SuggestSheet): void {
  startTurn(sheet);
  sheet.view.change({ phase: IDLE, note: "" });
}

/** Another chat, or a draft that was emptied, ends what the sheet was doing with the last one. */
export function followHost(sheet: SuggestSheet, host: SheetHost): void {
  const isSameChat = CHAT_KEYS.every((key) => host[key] === sheet.host[key]);
  sheet.host = host;
  if (!isSameChat) cancel(sheet);
  if (host.draft.trim()) return;

  sheet.language = "";
  const { selected, phase } = sheet.view.get();
  if (actionNeedsDraft(selected)) sheet.view.change({ selected: "suggest" });
  if (phase.name !== "idle" && actionNeedsDraft(phase.action)) {
    startTurn(sheet);
    sheet.view.change({ phase: IDLE });
  }
}

const CHAT_KEYS = ["threadId", "appPackage", "contactName"] as const;
