import { useCallback, useEffect, useState } from "react";
import { onReturn } from "../../platform/app-life/app-return";
import { tellBriefly } from "../../platform/brief-news";
import { latestOnly } from "../../platform/latest-only";
import { createStore, useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import type { SelfPersona } from "../../services/persona/persona-client";
import { onChosenElsewhere, watchChoices } from "../../services/shared-store/known-choices";
import { lastSharedConfig, readSharedConfig } from "../../services/shared-store/shared-store";
import {
  WRITER_SUGGESTION_MAX,
  WRITER_SUGGESTION_PREF_KEYS,
  type WriterSuggestionMode,
} from "../../services/writing/writer-catalog";
import {
  saveWriterPick,
  syncWriterSuggestionsFromPersona,
  type WriterListTexts,
} from "../../services/writing/writer-list-sync";
import {
  resolveWriterSuggestions,
  toggleWriterSuggestion,
} from "../../services/writing/writer-lists";

type SavedLists = Partial<WriterListTexts>;

/**
 * The picks on the keyboard's writer keys: what the store holds, and over it what is being saved.
 *
 * @param onSaved hears of every list that the store holds anew
 */
export function useWriterPicks(session: Session, onSaved: (lists: SavedLists) => void) {
  const [config, setConfig] = useState(lastSharedConfig);
  // Known at once: two picks can come before the next drawing.
  const [saving] = useState(() => createStore<Partial<Record<WriterSuggestionMode, string[]>>>({}));
  useStore(saving);
  const [leaveLast] = useState(latestOnly);

  const readStore = useCallback(async () => {
    const isLatest = leaveLast();
    const stored = await readSharedConfig().catch(() => null);
    if (stored && isLatest()) setConfig(stored);
  }, [leaveLast]);
  useEffect(() => void readStore(), [readStore]);
  // The lists can change on the keyboard while the app is away, and on other phones at any time.
  useEffect(() => onReturn(() => void readStore()), [readStore]);
  useEffect(() => onChosenElsewhere(() => void readStore()), [readStore]);

  const picksOf = (mode: WriterSuggestionMode, language?: string) =>
    saving.get()[mode] ??
    resolveWriterSuggestions(mode, config?.[WRITER_SUGGESTION_PREF_KEYS[mode]] ?? "", language);

  return {
    /** Whether the writer keys think on the phone; not before the store says so. */
    isOnDevice: config?.writer_inference === "on_device",
    picksOf,

    async toggle(mode: WriterSuggestionMode, pick: string, language?: string): Promise<void> {
      const before = picksOf(mode, language);
      const picks = toggleWriterSuggestion(mode, before, pick);
      if (picks.join() === before.join()) {
        const isLast = before.includes(pick);
        tellBriefly(isLast ? "One has to stay" : `Only ${WRITER_SUGGESTION_MAX} fit on the key`);
        return;
      }

      saving.change({ [mode]: picks });
      // That one pick: the keyboard may have changed the list since it was drawn.
      const isOn = picks.includes(pick);
      const saved = await saveWriterPick(session, mode, pick, isOn, language).catch(() => null);
      // A later pick has a list of its own on the way.
      if (saving.get()[mode] !== picks) return;
      if (saved !== null) onSaved({ [WRITER_SUGGESTION_PREF_KEYS[mode]]: saved });
      await readStore();
      if (saving.get()[mode] === picks) saving.change({ [mode]: undefined });
    },

    /** Has the lists follow a persona that the user has just changed. */
    async follow(ask: () => Promise<SelfPersona>): Promise<SelfPersona> {
      const asked = watchChoices();
      const persona = await ask();
      onSaved(await syncWriterSuggestionsFromPersona(persona, session, asked));
      await readStore();
      return persona;
    },
  };
}
