import type { AssistantChip } from "../assistant-client";

interface SuggestionChipsProps {
  chips: readonly Partial<AssistantChip>[];
  isBusy: boolean;
  onSend: (text: string) => void;
  onFill: (text: string) => void;
}

/** What the user could say next. */
export function SuggestionChips(_: SuggestionChipsProps) {
  return null;
}
