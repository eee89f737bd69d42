import { useEffect, useState } from "react";
import { onReturn } from "../../platform/app-life/app-return";
import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import {
  parseWriterSuggestions,
  resolveWriterSuggestions,
} from "../../services/writing/writer-lists";

/**
 * The languages that the user picked for the keyboard, and the one to translate into.
 *
 * @param stored the list as the app last read it
 * @param asked the language to begin with
 * @param picked what the user has chosen before they were taken away
 */
export function useTargetLanguage(stored: string, asked: string, picked: string) {
  const wanted = asked.trim().toLowerCase();
  const [{ languages, chosen }, setTarget] = useState(() => {
    const languages = resolveWriterSuggestions("translate", stored);
    return { languages, chosen: choiceIn(languages, wanted, picked) };
  });

  // The list can change in the keyboard's own settings while the app is away.
  useEffect(() => {
    let isShown = true;
    const refresh = async () => {
      const text = await getSharedItem(SHARED_KEYS.translateLanguages);
      if (!isShown) return;
      const picks = parseWriterSuggestions("translate", text);
      const languages = picks.length > 0 ? picks : resolveWriterSuggestions("translate", stored);
      setTarget(({ chosen }) => ({ languages, chosen: choiceIn(languages, wanted, chosen) }));
    };
    const tryRefresh = () => void refresh().catch(() => {});
    tryRefresh();
    const stop = onReturn(tryRefresh);
    return () => {
      isShown = false;
      stop();
    };
  }, [stored, wanted]);

  const choose = (id: string) => setTarget({ languages, chosen: id });
  return { languages, chosen, choose };
}

/** The first of the wishes that the list has, else the first of the list, which is never empty. */
function choiceIn(languages: string[], ...wishes: string[]): string {
  return wishes.find((id) => languages.includes(id)) ?? languages[0];
}
