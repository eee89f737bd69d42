import type { ReactNode } from "react";
import { ErrorNote } from "./ErrorNote";

interface WhyEmptyProps {
  /** Why the list can't be read; "" when it can. */
  error: string;
  /** Something else on the page tells the same failure, or is about to. */
  isTold: boolean;
  onTryAgain: () => Promise<unknown>;
  /** Says that there is nothing. */
  children: ReactNode;
}

/** In place of a list's items, where it is no `PagedScroll`: while it can't be read, nobody can say that there are none. */
export const WhyEmpty = ({ error, isTold, onTryAgain, children }: WhyEmptyProps) =>
  error ? <ErrorNote error={isTold ? "" : error} onTryAgain={onTryAgain} /> : children;
