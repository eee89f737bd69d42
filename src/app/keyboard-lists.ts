import { settleChoices } from "../services/shared-store/choices";
import { onChosenElsewhere } from "../services/shared-store/known-choices";
import { parseSharedTexts } from "../services/shared-store/shared-config";
import type { Stop } from "./follow";
import { type Shell, sessionOf } from "./shell";

/** Takes over what the user picked on the keyboard while the app was away, and tells the server. */
export async function pullWriterSuggestions(shell: Shell): Promise<void> {
  const session = sessionOf(shell.config.get());
  if (session) await settleChoices(session);
}

/** Keeps the shell in step with what is chosen on the keyboard and on other phones. */
export const followChoices = ({ config }: Shell): Stop =>
  onChosenElsewhere((texts) => config.change(parseSharedTexts(texts)));
