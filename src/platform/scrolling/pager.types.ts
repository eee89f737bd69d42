import type { ReactNode } from "react";

export type Page = 0 | 1;

export interface PagerProps {
  /** The page that shows; a change turns to it. */
  page: Page;
  /** Out of sight it turns at once, and so does the page that another screen leads to. */
  isShown: boolean;
  /** Called when the user has swiped to a page, and not when the page was turned from outside. */
  onSwipe: (page: Page) => void;
  /** Both pages stay alive while one of them shows. */
  children: [ReactNode, ReactNode];
}
