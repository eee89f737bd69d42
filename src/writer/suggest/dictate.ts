import { deviceLocale } from "../../platform/locale";
import { canListen, listenOnce } from "../../platform/speech";
import { IDLE, type SuggestSheet, startTurn } from "./suggest-sheet";

const NO_VOICE = "Voice isn't available in this chat. The keyboard mic still is.";

/** Puts what the user says in the place of the draft, once they stop talking. */
export function dictate(sheet: SuggestSheet): void {
  // What is under way goes on.
  if (!canListen()) {
    sheet.view.change({ note: NO_VOICE });
    return;
  }
  startTurn(sheet);
  let heard = "";
  const listener = listenOnce({
    language: deviceLocale() || "en-US",
    onHeard: (text) => {
      heard = text;
      sheet.view.change({ phase: { name: "listening", action: "voice", heard } });
    },
    onError: () => sheet.view.change({ phase: IDLE, note: "Couldn't hear that." }),
    onEnd: () => {
      sheet.view.change({ phase: IDLE });
      if (heard) sheet.host.onInsert(heard);
    },
  });
  if (listener) {
    sheet.stopListening = listener.drop;
    sheet.view.change({ phase: { name: "listening", action: "voice", heard }, note: "" });
  } else {
    sheet.view.change({ phase: IDLE, note: NO_VOICE });
  }
}
