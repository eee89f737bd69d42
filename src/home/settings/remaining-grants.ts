import type { GrantKind } from "../../services/grants/grants";

/** What the keyboard can do with, in the order in which it is asked for. */
export const SETTINGS_GRANTS = [
  "enableIme",
  "defaultIme",
  "accessibility",
  "mic",
  "location",
] as const satisfies GrantKind[];

type SettingsGrant = (typeof SETTINGS_GRANTS)[number];

/** What isn't known to be granted is missing. */
export const missingGrants = (granted: Partial<Record<SettingsGrant, boolean>>): SettingsGrant[] =>
  SETTINGS_GRANTS.filter((kind) => granted[kind] !== true);

/** The phone asks for these with a question, for the others with pages of its settings. */
const QUICK: readonly SettingsGrant[] = ["mic", "location"];

export function remainingHint(missing: readonly SettingsGrant[]): string {
  if (!missing.every((kind) => QUICK.includes(kind))) return "Finish setup for anything still off";
  if (missing.length === 1) return "One permission still off";
  return `${missing.length} still off — tap to grant`;
}

export const remainingLabel = (count: number): string =>
  count === 1 ? "Turn on the remaining permission" : `Turn on ${count} remaining permissions`;
