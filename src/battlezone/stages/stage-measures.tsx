import { createContext, type ReactNode, use, useState } from "react";

// Where things lie over the pictures of a stage, in points.

/** From the stage's edge, and between what lies there. */
export const STAGE_EDGE = 12;

/** The small picture of a stage for two, in the right corner. */
export const INSET = { right: STAGE_EDGE, width: 108, height: 156 } as const;
export const BESIDE_INSET = INSET.right + INSET.width + STAGE_EDGE;

/** Of a header's first row in letters of the usual size. */
const HEADER_ROW = 48;
const TOOLS_HEIGHT = 48;

const HeaderHeight = createContext({
  height: HEADER_ROW,
  setHeight: (_height: number): void => {},
});

/** Around a stage with its header: large letters make that higher, and lower what lies below it. */
export function StageArea({ children }: { children: ReactNode }) {
  const [height, setHeight] = useState(HEADER_ROW);
  return <HeaderHeight value={{ height, setHeight }}>{children}</HeaderHeight>;
}

/** For the header, to tell how high it is. */
export const useHeaderHeight = () => use(HeaderHeight).setHeight;

/** How far down things begin that lie below the header. */
export function useStageTops() {
  const growth = Math.max(0, use(HeaderHeight).height - HEADER_ROW);
  /** In the right corner, below a second row of the header. */
  const inset = 108 + growth;
  /** In the left corner: whose picture it is, and the user's tools. Large letters leave no room beside that row. */
  const corner = growth > 0 ? inset : 76;
  return {
    corner,
    inset,
    belowTools: corner + TOOLS_HEIGHT + STAGE_EDGE,
    belowInset: inset + INSET.height + 8,
  };
}
