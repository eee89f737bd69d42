import type { ScrollView, ScrollViewProps } from "react-native";

export const holdContent = (_fixedChildren: number): ScrollViewProps => ({});

/** The browser's scroll view must be told where that stands now. */
export function holdContentAt(view: ScrollView, offset: number): void {
  view.scrollTo({ y: offset, animated: false });
}
