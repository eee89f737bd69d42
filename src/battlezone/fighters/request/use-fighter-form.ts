import { useDraft } from "../../../services/drafts";
import type { Session } from "../../../services/http/session";
import type { FighterRequest } from "../../core/clients/fighters-client";

export type FighterForm = Pick<FighterRequest, "name" | "email" | "occupation" | "description">;

/** What the user writes to become a fighter. It stays, also once it is sent. */
export function useFighterForm({ deviceKey }: Session) {
  const fields: Record<keyof FighterForm, ReturnType<typeof useDraft>> = {
    name: useDraft(deviceKey, "fighter request", "name"),
    email: useDraft(deviceKey, "fighter request", "email"),
    occupation: useDraft(deviceKey, "fighter request", "occupation"),
    description: useDraft(deviceKey, "fighter request", "description"),
  };
  const form: FighterForm = {
    name: fields.name.text.trim(),
    email: fields.email.text.trim(),
    occupation: fields.occupation.text.trim(),
    description: fields.description.text.trim(),
  };
  return { fields, form, isFilled: Object.values(form).every((text) => text !== "") };
}
