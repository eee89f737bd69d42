import { changes, type ServerKey } from "./changes";

/** What is loaded of a list that others show; undefined before it has come. */
export function keptItems<Item>(queryKey: ServerKey): readonly Item[] | undefined {
  let items: readonly Item[] | undefined;
  changes.tell((answers) => {
    items = answers.getQueryData<{ items: readonly Item[] } | null>(queryKey)?.items;
  });
  return items;
}
