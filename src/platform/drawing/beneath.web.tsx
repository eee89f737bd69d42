import { useLayoutEffect, useRef } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import type { BeneathProps } from "./beneath.types";

/**
 * A page that goes on while another slides over it: then no touch, key or screen reader reaches it.
 * Afterwards the focus is where it was.
 */
export function Beneath({ isCovered, children }: BeneathProps) {
  const focused = useRef<Element | null>(null);
  useLayoutEffect(() => {
    if (isCovered) focused.current = document.activeElement;
    else (focused.current as HTMLElement | null)?.focus({ preventScroll: true });
  }, [isCovered]);
  // The phone's types don't know the browser's word for it.
  const reach: ViewProps = { inert: isCovered } as ViewProps;
  return (
    <View {...reach} style={styles.page}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
