import type { ScrollView, ScrollViewProps } from "react-native";

/**
 * Properties by which a scroll view holds what shows in its place when something changes above it. So
 * many of the first children don't count: what is added comes after them.
 */
export const holdContent = (fixedChildren: number): ScrollViewProps => ({
  maintainVisibleContentPosition: { minIndexForVisible: fixedChildren },
});

/** The phone needs no more than these properties. */
export const holdContentIn = (_view: ScrollView, _fixedChildren: number) => () => {};
