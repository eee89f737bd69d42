import type { ReactNode, Ref } from "react";
import { ScrollView } from "react-native";

interface SideScrollProps {
  ref?: Ref<ScrollView>;
  /** The padding of the page or card that the row stands in. */
  edge: number;
  children: ReactNode;
}

/** Chips in a row that scrolls from edge to edge of what it stands in, with room for their shadows. */
export const SideScroll = ({ ref, edge, children }: SideScrollProps) => (
  <ScrollView
    ref={ref}
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={{ flexGrow: 0, flexShrink: 0, marginHorizontal: -edge, marginVertical: -SHADOW }}
    contentContainerStyle={{ gap: 8, paddingHorizontal: edge, paddingVertical: SHADOW }}
  >
    {children}
  </ScrollView>
);

const SHADOW = 8;
