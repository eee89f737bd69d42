import { textOf } from "../http/json-record";
import type { ContactPersona, SelfPersona } from "./persona-client";

/** Whether the user has told enough for the app to write like them. */
export const isSelfPersonaComplete = (persona?: SelfPersona | null): boolean =>
  isComplete(persona, persona?.display_name);

export const isContactPersonaComplete = (persona?: ContactPersona | null): boolean =>
  isComplete(persona, persona?.relationship);

function isComplete(
  persona: SelfPersona | ContactPersona | null | undefined,
  who: string | null | undefined,
): boolean {
  if (persona?.source === "onboarding") return true;
  if (Object.keys(persona?.wizard_answers ?? {}).length > 0) return true;
  return Boolean(who?.trim() && persona?.voice?.trim());
}

const GENDERS = ["woman", "man", "nonbinary"] as const;

/** "" when the user hasn't said, or not in the app's words. */
export function selfPersonaGender(persona?: SelfPersona | null): (typeof GENDERS)[number] | "" {
  const gender =
    textOf(persona?.wizard_answers?.gender).trim() || textOf(persona?.traits?.gender).trim();
  return GENDERS.find((known) => known === gender) ?? "";
}
