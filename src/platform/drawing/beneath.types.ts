import type { ReactNode } from "react";

export interface BeneathProps {
  /** Something lies over the whole page. */
  isCovered: boolean;
  /** Nothing of it is seen through that. */
  isUnseen?: boolean;
  children: ReactNode;
}
