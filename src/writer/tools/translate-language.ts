import { icons } from "../../ui/icons";
import { sentence } from "../../words/sentence";

const FLAGS = new Map([
  ["english", "🇬🇧"],
  ["hindi", "🇮🇳"],
  ["french", "🇫🇷"],
  ["german", "🇩🇪"],
  ["spanish", "🇪🇸"],
  ["portuguese", "🇵🇹"],
  ["tamil", "🇮🇳"],
  ["telugu", "🇮🇳"],
  ["bengali", "🇮🇳"],
  ["marathi", "🇮🇳"],
  ["gujarati", "🇮🇳"],
]);

/** A language of the translate list as a chip. A mixed one has no country, and so a bolt for a flag. */
export const languageChip = (id: string) => ({
  id,
  label: sentence(id),
  emoji: FLAGS.get(id),
  icon: id === "hinglish" ? icons.bolt : undefined,
});
