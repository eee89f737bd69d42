import { createContext, type ReactNode, use, useState } from "react";
import type { LayoutChangeEvent } from "react-native";

// Where things lie over the pictures of a stage, in points.

/** From the stage's edge, and between what lies there. */
export const STAGE_EDGE = 12;

/** The small picture of a stage for two, in the right corner. */
export const INSET = { right: STAGE_EDGE, width: 108, height: 156 } as const;
export const BESIDE_INSET = INSET.right + INSET.width + STAGE_EDGE;

/** Of the header's first row, and of the tools, in letters of the usual size. */
const ROW = 48;

interface Heights {
  header: number;
  /** Of whose picture it is, and the user's tools. */
  corner: number;
}

const StageHeights = createContext({
  heights: { header: ROW, corner: ROW },
  tell: (_changed: Partial<Heights>): void => {},
});

/** Around all of a stage: large letters make its parts higher, and lower what lies below them. */
export function StageArea({ children }: { children: ReactNode }) {
  const [heights, setHeights] = useState<Heights>({ header: ROW, corner: ROW });
  const [tell] = useState(() => (changed: Partial<Heights>) => {
    setHeights((before) => ({ ...before, ...changed }));
  });
  return <StageHeights value={{ heights, tell }}>{children}</StageHeights>;
}

/** For the parts that others lie below, to tell how high they are. */
export function useHeightTold(part: keyof Heights) {
  const { tell } = use(StageHeights);
  return ({ nativeEvent }: LayoutChangeEvent) => tell({ [part]: nativeEvent.layout.height });
}

/** How far down things begin that lie below the header. */
export function useStageTops() {
  const { heights } = use(StageHeights);
  const growth = Math.max(0, heights.header - ROW);
  /** In the right corner, below a second row of the header. */
  const inset = 108 + growth;
  /** In the left corner: whose picture it is, and the user's tools. Large letters leave no room beside that row. */
  const corner = growth > 0 ? inset : 76;
  return {
    corner,
    inset,
    belowTools: corner + heights.corner + STAGE_EDGE,
    belowInset: inset + INSET.height + 8,
  };
}
