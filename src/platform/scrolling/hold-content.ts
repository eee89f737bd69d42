import type { ScrollView, ScrollViewProps } from "react-native";

/**
 * Properties by which a scroll view holds what shows in its place when something is added above it.
 * So many of the first children don't count: what is added comes after them.
 */
export const holdContent = (fixedChildren: number): ScrollViewProps => ({
  maintainVisibleContentPosition: { minIndexForVisible: fixedChildren },
});

/** The phone has done it by itself, with the same drawing that showed what was added. */
export function holdContentAt(_view: ScrollView, _offset: number): void {}
