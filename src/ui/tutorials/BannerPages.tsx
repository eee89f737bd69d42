import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { onScrollRest } from "../../platform/scrolling/scroll-rest";
import { sideWay } from "../../platform/scrolling/side-offset";

interface BannerPagesProps {
  label: string;
  size: { width: number; height: number };
  pages: { id: string; face: ReactNode }[];
  onPage: (page: number) => void;
}

/** Pages side by side, which the finger turns. */
export function BannerPages({ label, size, pages, onPage }: BannerPagesProps) {
  return (
    <ScrollView
      role="group"
      // Of a scroll view, a phone knows its name by this property alone.
      accessibilityLabel={label}
      horizontal
      pagingEnabled
      nestedScrollEnabled
      directionalLockEnabled
      showsHorizontalScrollIndicator={false}
      {...onScrollRest(({ nativeEvent }) => {
        const page = Math.round(sideWay(nativeEvent) / nativeEvent.layoutMeasurement.width);
        onPage(Math.max(0, Math.min(pages.length - 1, page)));
      })}
    >
      {pages.map(({ id, face }) => (
        <View key={id} style={size}>
          {face}
        </View>
      ))}
    </ScrollView>
  );
}
