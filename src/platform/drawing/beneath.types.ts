import type { ReactNode } from "react";

export interface BeneathProps {
  /** Something lies over the whole page. */
  isCovered: boolean;
  children: ReactNode;
}
