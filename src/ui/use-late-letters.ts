import { useLayoutEffect, useState } from "react";
import { afterLetters } from "../platform/keyboard";
import { withLateLetters } from "../words/late-letters";

/**
 * For a field whose text the app changes too, as it does when a message is sent. A phone's field keeps what was typed
 * rather than a text that came meanwhile, and tells of it a moment later: the answer puts both together.
 */
export function useLateLetters(value: string): (typed: string) => string {
  const [field] = useState(() => createField(value));
  useLayoutEffect(() => field.give(value), [field, value]);
  return field.hear;
}

function createField(value: string) {
  /** What the phone's field may hold by now, the newest last. */
  let texts = [value];
  function hold(next: string[]) {
    texts = next;
    if (next.length === 1) return;
    afterLetters(() => {
      if (texts === next) texts = next.slice(-1);
    });
  }
  return {
    give(text: string) {
      if (text !== texts.at(-1)) hold([...texts, text]);
    },
    hear(typed: string): string {
      const text = withLateLetters(texts, typed);
      hold(text === typed ? [typed] : [typed, text]);
      return text;
    },
  };
}
