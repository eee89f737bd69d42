/** The find that stands for all others where a screen is shown for its own sake. */
export const DEMO_FIND_ID = "f-monsoon-reel";
