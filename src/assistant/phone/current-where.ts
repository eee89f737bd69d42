import type { AssistantPlace } from "../types";

/** Roughly where the user is, for a message with this text. */
export async function currentWhere(_text: string): Promise<AssistantPlace> {
  return {};
}
