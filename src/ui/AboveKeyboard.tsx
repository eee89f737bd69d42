import { createContext, type ReactNode, use } from "react";
import { StyleSheet, View } from "react-native";
import { useKeyboardLift } from "./keyboard-lift";

const IsAbove = createContext(false);

/** Ends its content at the keyboard's top: a scroll view with, say, a field below it. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  return (
    <View style={[styles.content, { paddingBottom: useKeyboardLift() }]}>
      <IsAbove value={true}>{children}</IsAbove>
    </View>
  );
}

/** Whether something around has made room for the keyboard already. */
export const useIsAboveKeyboard = () => use(IsAbove);

const styles = StyleSheet.create({ content: { flex: 1 } });
