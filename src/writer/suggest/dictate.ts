import { deviceLocale } from "../../platform/locale";
import { listenOnce } from "../../platform/speech";
import { IDLE, type SuggestSheet, show, startTurn } from "./suggest-sheet";

/** Puts what the user says in the place of the draft, once they stop talking. */
export function dictate(sheet: SuggestSheet): void {
  startTurn(sheet);
  let heard = "";
  sheet.stopListening = listenOnce({
    language: deviceLocale() || "en-US",
    onHeard: (text) => {
      heard = text;
      show(sheet, { phase: { name: "listening", action: "voice", heard } });
    },
    onError: () => show(sheet, { phase: IDLE, note: "Couldn't hear that." }),
    onEnd: () => {
      show(sheet, { phase: IDLE });
      if (heard) sheet.host.onInsert(heard);
    },
  });
  if (sheet.stopListening) {
    show(sheet, { phase: { name: "listening", action: "voice", heard }, note: "" });
  } else {
    const note = "Voice isn't available in this chat. The keyboard mic still is.";
    show(sheet, { phase: IDLE, note });
  }
}
