import { createContext, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useKeyboardLift } from "./keyboard-lift";

/** Tells scroll views that something around them has made room for the keyboard already. */
export const IsAboveKeyboard = createContext(false);

/** Ends its content at the keyboard's top: a scroll view with, say, a field below it. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  return (
    <View style={[styles.content, { paddingBottom: useKeyboardLift() }]}>
      <IsAboveKeyboard value={true}>{children}</IsAboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
