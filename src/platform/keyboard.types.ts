import type { ScrollView } from "react-native";

/** Where a field stands in a page that scrolls. */
export interface FieldFrame {
  /** Its top edge in the window. */
  y: number;
  /** Its top edge in the page's content, however far that is scrolled. */
  top: number;
  height: number;
}

/** With what React Native's types leave out: the view around all of the content. */
export type ScrollingPage = ScrollView & { getInnerViewRef?: () => unknown };
