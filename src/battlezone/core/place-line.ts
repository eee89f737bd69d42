import type { Fighter } from "./clients/fighters-client";

/** What people type to get past a field. */
const FILLERS = new Set([
  "",
  ..."test testing tester n/a na none null tbd placeholder unknown - — .".split(" "),
]);

/** What a fighter does, else where they are; "" when neither says anything. */
export function placeLine({ occupation, location }: Pick<Fighter, "occupation" | "location">) {
  const said = [occupation, location].map((words) => words.trim());
  return said.find((words) => !FILLERS.has(words.toLowerCase())) ?? "";
}
