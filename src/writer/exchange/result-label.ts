import { sentence } from "../../words/sentence";
import type { Version } from "./mode-copy";

const NUMBERS = ["One", "Two", "Three"];

/** Versions in a tone that was asked for are told apart by number alone. */
export const numberedLabel = (position: number, tone: string): string =>
  NUMBERS[position] ?? sentence(tone);

/** What a version is called after its own tone, or else after its place among the usual ones. */
export function versionLabel(
  tone: string,
  position: number,
  versions: readonly Version[] = [],
): string {
  const version = versions.find((known) => known.tone === tone) ?? versions[position];
  return version?.label || sentence(tone) || `Option ${position + 1}`;
}
