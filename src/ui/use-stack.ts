import { useCallback, useState } from "react";

type Change<Page> = (pages: readonly Page[]) => readonly Page[];

interface Place<Page> {
  pages: readonly Page[];
  direction: "forward" | "back";
}

/** Pages over each other, the newest last, and which way the user has just gone. */
export function useStack<Page>(first: readonly Page[]) {
  const [place, setPlace] = useState<Place<Page>>({ pages: first, direction: "forward" });
  const go = useCallback(
    (change: Change<Page>) =>
      setPlace(({ pages }) => {
        const next = change(pages);
        return { pages: next, direction: next.length < pages.length ? "back" : "forward" };
      }),
    [],
  );
  return { ...place, go };
}
