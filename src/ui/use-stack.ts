import { useCallback, useState } from "react";
import { createStore, type Store, useStore } from "../platform/store";
import { turnTo } from "../platform/turns";

type Change<Page> = (pages: readonly Page[]) => readonly Page[];

/** Pages over each other, the newest last, and which way the user has just gone. */
export interface Stack<Page> {
  pages: readonly Page[];
  direction: "forward" | "back";
}

/** For pages that others have to know of, too. */
export const createStack = <Page>(first: readonly Page[] = []) =>
  createStore<Stack<Page>>({ pages: first, direction: "forward" });

/** The pages of a screen. */
export function useStack<Page>(first: readonly Page[]) {
  const [stack] = useState(() => createStack(first));
  return useSharedStack(stack);
}

/** The same for pages that others know of. */
export function useSharedStack<Page>(stack: Store<Stack<Page>>) {
  const go = useCallback(
    (change: Change<Page>) => {
      const { pages } = stack.get();
      const next = change(pages);
      const show = () =>
        stack.set({ pages: next, direction: next.length < pages.length ? "back" : "forward" });
      // Below the page that shows, others come and go unseen.
      if (next.at(-1) === pages.at(-1)) show();
      else turnTo(show);
    },
    [stack],
  );
  return { ...useStore(stack), go };
}
