import { createContext, type ReactNode, use, useLayoutEffect, useMemo, useRef } from "react";
import { announce } from "../platform/announce";
import type { PagePlace } from "../platform/controls";
import { keepFocus } from "../platform/kept-focus";
import { placesChanged } from "../platform/own-press";

/** What is only passed through isn't said, nor the name of a page whose own is about to come. */
export const PASSING_MS = 300;

/** Says what a page is called, once that stands: while it loads, its header can go and come again. */
export function createNamer() {
  let said = "";
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (name: string | null): void => {
    clearTimeout(timer);
    if (name === null) return;
    timer = setTimeout(() => {
      if (name && name !== said) announce(name);
      said = name;
    }, PASSING_MS);
  };
}

/** Is told what the page around is called, "" when that is out of sight, and null below a dialog. */
export const PageNamer = createContext<ReturnType<typeof createNamer> | null>(null);

/** Which page is seen here. Buttons look at it when they are pressed: a new one draws none of them anew. */
export const ShownPage = createContext<PagePlace>({ current: null, within: null });

const GONE: unknown = Symbol("the place has gone");

interface OnePageProps {
  /** Tells the pages apart that follow each other here. */
  page?: unknown;
  children: ReactNode;
}

/**
 * Where one page shows at a time. A screen reader hears each page's name once, however often its header is
 * drawn anew, and that of the next page also when it is the same.
 */
export function OnePage({ page, children }: OnePageProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: of another page nothing has been said
  const namer = useMemo(createNamer, [page]);
  const shown = useRef<PagePlace>({ current: page, within: use(ShownPage) }).current;
  useLayoutEffect(() => {
    shown.current = page;
    placesChanged();
    keepFocus();
    return () => {
      shown.current = GONE;
    };
  }, [page, shown]);
  return (
    <PageNamer value={namer}>
      <ShownPage value={shown}>{children}</ShownPage>
    </PageNamer>
  );
}
