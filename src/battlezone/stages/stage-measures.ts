// Where things lie over the pictures of a stage, in points.

/** From the stage's edge, and between what lies there. */
export const STAGE_EDGE = 12;

/** In the left corner, below the header: whose picture it is, and the user's tools. */
export const CORNER_TOP = 76;
const TOOLS_HEIGHT = 48;
export const BELOW_TOOLS = CORNER_TOP + TOOLS_HEIGHT + STAGE_EDGE;

/** In the right corner: the small picture of a stage for two, below a second row of the header. */
export const INSET = { top: 108, right: STAGE_EDGE, width: 108, height: 156 } as const;
export const BELOW_INSET = INSET.top + INSET.height + 8;
export const BESIDE_INSET = INSET.right + INSET.width + STAGE_EDGE;
