import { StyleSheet, View, type ViewProps } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";

interface DockProps extends ViewProps {
  /** What stays free below, unless the phone's own bar needs more. */
  space?: number;
  /** The same above the keyboard. */
  keyboardSpace?: number;
}

/**
 * Stands at the foot of a page, of one that ends at the keyboard while the user types. The page
 * keeps off the phone's own bar; only the dock's colour goes on beneath it.
 */
export function Dock({ space = 8, keyboardSpace = space, style, ...props }: DockProps) {
  const isTyping = useStore(keyboardHeight) > 0;
  const { bottom } = useSafeAreaInsets();
  const foot = isTyping
    ? { paddingBottom: keyboardSpace }
    : { marginBottom: -bottom, paddingBottom: Math.max(bottom, space) };
  return <View {...props} style={[styles.dock, style, foot]} />;
}

const styles = StyleSheet.create({ dock: { gap: 8, paddingHorizontal: 12, paddingTop: 8 } });
