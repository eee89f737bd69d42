import { sentence } from "../../words/sentence";

interface TranslateLanguage {
  id: string;
  label: string;
  flag: string;
  /** A mixed language has no country, and so no flag: it is drawn with a bolt. */
  kind: "flag" | "bolt";
}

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

/** How a language of the translate list is shown. */
export function translateLanguage(name: string): TranslateLanguage {
  const id = name.trim().toLowerCase();
  const kind = id === "hinglish" ? "bolt" : "flag";
  return { id, label: sentence(id), flag: FLAGS.get(id) ?? "", kind };
}
