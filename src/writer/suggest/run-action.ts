import { announce } from "../../platform/announce";
import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import { deviceLocale } from "../../platform/locale";
import type { Suggestion } from "../../services/writing/suggest-client";
import {
  WRITER_SUGGESTION_PREF_KEYS,
  type WriterSuggestionMode,
} from "../../services/writing/writer-catalog";
import { resolveWriterSuggestions } from "../../services/writing/writer-lists";
import { askServer } from "./ask-server";
import { dictate } from "./dictate";
import {
  actionNeedsDraft,
  type DraftActionId,
  type SuggestActionId,
  skipsVariants,
} from "./suggest-actions";
import { autoReplacesDraft, suggestionFillsDraft } from "./suggest-answers";
import { buildReplySuggestCall, buildWriterSuggestCall } from "./suggest-calls";
import { IDLE, type SuggestSheet, startTurn } from "./suggest-sheet";

export function runAction(sheet: SuggestSheet, action: SuggestActionId): void {
  if (actionNeedsDraft(action) && !sheet.host.draft.trim()) {
    sheet.view.change({ note: "Type something first" });
    return;
  }
  sheet.view.change({ selected: action });
  if (action === "suggest") void suggestReplies(sheet);
  else if (action === "voice") dictate(sheet);
  else if (skipsVariants(action)) void workOnDraft(sheet, action, "");
  else {
    // Without the user's picks there is nothing to offer.
    offerVariants(sheet, action).catch(() => {});
  }
}

async function suggestReplies(sheet: SuggestSheet): Promise<void> {
  const suggestions = await askServer(sheet, "suggest", async () => {
    const messages = await sheet.host.loadMessages?.();
    const scanLimit = await getSharedItem(SHARED_KEYS.suggestScanLimit);
    const { host } = sheet;
    return buildReplySuggestCall({
      ...host,
      messages: messages ?? host.messages,
      scanLimit,
      locale: deviceLocale(),
    });
  });
  if (suggestions?.length === 0) {
    sheet.view.change({ phase: IDLE, note: "Nothing to reply to yet." });
  } else if (suggestions) {
    offer(sheet, { action: "suggest", tone: "" }, suggestions);
  }
}

/** Offers the styles or languages that the user has picked for their keyboard. */
async function offerVariants(sheet: SuggestSheet, action: WriterSuggestionMode): Promise<void> {
  const isLatest = startTurn(sheet);
  sheet.view.change({ phase: IDLE, note: "" });
  const stored = await getSharedItem(WRITER_SUGGESTION_PREF_KEYS[action]);
  if (!isLatest()) return;
  const variants = resolveWriterSuggestions(action, stored);
  sheet.view.change({ phase: { name: "picking", action, variants } });
}

/** Works on the draft in one style or language; "" leaves that to the server. */
export async function workOnDraft(
  sheet: SuggestSheet,
  action: DraftActionId,
  tone: string,
): Promise<void> {
  const draft = sheet.host.draft.trim();
  const suggestions = await askServer(sheet, action, async () =>
    buildWriterSuggestCall({ draft, mode: action, tone, draftLanguage: sheet.language }),
  );
  if (!suggestions) return;
  const [first] = suggestions;
  // What was typed meanwhile must not be lost: then the result is only offered.
  const isUntouched = sheet.host.draft.trim() === draft;
  if (!first) {
    sheet.view.change({ phase: IDLE, note: "Nothing came back. Try again in a moment." });
  } else if (autoReplacesDraft(action) && isUntouched && suggestionFillsDraft(first.tone)) {
    takeSuggestion(sheet, first, { action, tone });
    announce(first.text);
  } else {
    offer(sheet, { action, tone }, suggestions);
  }
}

function offer(sheet: SuggestSheet, asked: Asked, suggestions: Suggestion[]): void {
  sheet.view.change({ phase: { name: "suggestions", ...asked, suggestions } });
  announce(suggestions.map(({ text }) => text).join("\n"));
}

interface Asked {
  action: SuggestActionId;
  tone: string;
}

/** Puts a suggestion in the place of the draft; a verdict on the draft is only told. */
export function takeSuggestion(
  sheet: SuggestSheet,
  { text, tone }: Suggestion,
  asked: Asked,
): void {
  startTurn(sheet);
  const fillsDraft = suggestionFillsDraft(tone);
  sheet.view.change({ phase: IDLE, note: fillsDraft ? "" : text });
  if (!fillsDraft) return;
  if (asked.action === "translate") sheet.language = asked.tone;
  sheet.host.onInsert(text);
}
