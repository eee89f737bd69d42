import { useCallback, useState } from "react";
import { moveOnTo } from "../platform/moved-on";
import { createStore, useStore } from "../platform/store";

type Change<Page> = (pages: readonly Page[]) => readonly Page[];

interface Stack<Page> {
  pages: readonly Page[];
  /** Which way the user has just gone. */
  direction: "forward" | "back";
}

/** Pages over each other, the newest last. `now` tells them to who has waited for an answer. */
export function useStack<Page>(first: readonly Page[]) {
  const [stack] = useState(() => createStore<Stack<Page>>({ pages: first, direction: "forward" }));
  const go = useCallback(
    (change: Change<Page>) => {
      const { pages } = stack.get();
      const next = change(pages);
      const show = () =>
        stack.set({ pages: next, direction: next.length < pages.length ? "back" : "forward" });
      // Below the page that shows, others come and go unseen.
      if (next.at(-1) === pages.at(-1)) show();
      else moveOnTo(show);
    },
    [stack],
  );
  return { ...useStore(stack), go, now: () => stack.get().pages };
}
