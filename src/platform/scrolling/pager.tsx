import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import PagerView from "react-native-pager-view";
import type { PagerProps } from "./pager.types";

/** Two pages side by side. The user can swipe back to the first, but not on to the second. */
export function Pager({ page, isShown, onSwipe, children: [first, second] }: PagerProps) {
  const pager = useRef<PagerView>(null);
  const isDragged = useRef(false);
  const initialPage = useRef(page).current;
  const wasShown = useRef(isShown);

  useEffect(() => {
    isDragged.current = false;
    if (isShown && wasShown.current) pager.current?.setPage(page);
    else pager.current?.setPageWithoutAnimation(page);
    wasShown.current = isShown;
  }, [page, isShown]);

  return (
    <PagerView
      ref={pager}
      style={styles.pager}
      initialPage={initialPage}
      scrollEnabled={page === 1}
      onPageScrollStateChanged={({ nativeEvent }) => {
        if (nativeEvent.pageScrollState === "dragging") isDragged.current = true;
      }}
      onPageSelected={({ nativeEvent }) => {
        if (isDragged.current) onSwipe(nativeEvent.position === 1 ? 1 : 0);
      }}
    >
      <View key="first">{first}</View>
      <View key="second">{second}</View>
    </PagerView>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 } });
