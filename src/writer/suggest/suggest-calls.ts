/** What a request for suggestions carries. */
import { clampSuggestScanLimit } from "../../services/shared-store/scan-limit";
import type { ChatTurn, SuggestRequest } from "../../services/writing/suggest-client";
import { ROOMS_APP_PACKAGE, WRITER_APP_PACKAGE } from "../app-packages";

/** Who reply suggestions are for. */
export interface SuggestIdentity {
  threadId: string;
  appPackage: string;
  contactName: string;
}

/** A line of a chat as its source has it. */
export interface SourceLine {
  role?: string;
  text?: string;
}

interface WriterCall {
  draft: string;
  mode: string;
  tone: string;
  draftLanguage?: string;
}

/** Asks for a draft to be worked on. */
export function buildWriterSuggestCall(call: WriterCall): SuggestRequest {
  // A translation names its own target.
  const language = call.mode === "translate" ? "" : call.draftLanguage?.trim().toLowerCase();
  return {
    draft: call.draft.trim(),
    mode: call.mode,
    tone: call.tone.trim().toLowerCase(),
    app_package: WRITER_APP_PACKAGE,
    contact_name: null,
    messages: [],
    ...(language && { draft_language: language }),
  };
}

interface ReplyCall extends SuggestIdentity {
  draft: string;
  messages: readonly SourceLine[];
  scanLimit: number | string;
  locale?: string;
}

/** Asks for replies to a chat. */
export function buildReplySuggestCall(call: ReplyCall): SuggestRequest {
  const threadId = call.threadId.trim();
  const locale = call.locale?.trim();
  return {
    draft: call.draft,
    mode: "suggest",
    app_package: call.appPackage.trim(),
    contact_name: call.contactName.trim() || null,
    messages: recentTurns(call.messages, call.scanLimit),
    ...(threadId && { thread_id: threadId }),
    ...(locale && { locale }),
  };
}

/** The last lines that somebody said; what the chat app itself wrote takes no place among them. */
export function recentTurns(lines: readonly SourceLine[], scanLimit: number | string): ChatTurn[] {
  const turns = lines.flatMap(({ role = "", text = "" }): ChatTurn[] => {
    const speaker = role.trim().toLowerCase();
    const said = text.trim();
    return said && (speaker === "me" || speaker === "them") ? [{ role: speaker, text: said }] : [];
  });
  return turns.slice(-parseScanLimit(String(scanLimit)));
}

const DECIMAL = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** How many lines of a chat to send, from the text that the store keeps. */
export function parseScanLimit(stored: string | null): number {
  const text = stored?.trim() ?? "";
  // Checked first, because `Number` reads "0x10" and an empty text too.
  return clampSuggestScanLimit(DECIMAL.test(text) ? Number(text) : Number.NaN);
}

/** A room as a chat to suggest replies for. */
export function roomSuggestIdentity(roomId: string, roomTitle: string): SuggestIdentity {
  return {
    threadId: "",
    appPackage: [ROOMS_APP_PACKAGE, roomId.trim()].filter(Boolean).join("."),
    contactName: roomTitle.trim() || "Room",
  };
}
