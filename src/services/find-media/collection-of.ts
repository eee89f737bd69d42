import type { SingleFind } from "../finds/find";
import { fieldsOf, textOf } from "../http/json-record";

/** The shelves that everybody begins with. */
export const FIND_CATEGORIES = [
  "Places",
  "Recipes",
  "Watch",
  "Read",
  "Products",
  "How-to",
  "Other",
];

type Shelved = Partial<Pick<SingleFind, "topic" | "subtags" | "category">> & { analysis?: unknown };

/** The shelf that a find belongs to, by the finest theme that is known of it. */
export function collectionOf({
  topic = "",
  analysis,
  subtags = [],
  category = "",
}: Shelved): string {
  const payload = fieldsOf(fieldsOf(analysis).payload);
  const names = [topic, textOf(payload.topic), ...subtags, category].map((name) => name.trim());
  return names.find(Boolean) ?? "Other";
}
