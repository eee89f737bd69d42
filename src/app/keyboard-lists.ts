import { getSharedItem } from "../platform/keyboard-side/shared-storage";
import {
  WRITER_SUGGESTION_MODES,
  WRITER_SUGGESTION_PREF_KEYS,
} from "../services/writing/writer-catalog";
import { saveWriterSuggestions } from "../services/writing/writer-list-sync";
import { parseWriterSuggestions } from "../services/writing/writer-lists";
import { type Shell, sessionOf } from "./shell";

/** Takes over what the user picked on the keyboard while the app was away, and tells the persona. */
export async function pullWriterSuggestions(shell: Shell): Promise<void> {
  for (const mode of WRITER_SUGGESTION_MODES) {
    const key = WRITER_SUGGESTION_PREF_KEYS[mode];
    const stored = await getSharedItem(key);
    const config = shell.config.get();
    if (!stored.trim() || stored === config[key]) continue;

    shell.config.change({ [key]: stored });
    const picks = parseWriterSuggestions(mode, stored);
    const session = sessionOf(config);
    if (!session || picks.length === 0) continue;
    saveWriterSuggestions(mode, picks, session).catch(() => {});
  }
}
