import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { geometry } from "../../ui/metrics";
import { ChatHeader } from "./ChatHeader";
import { ChatThread } from "./ChatThread";
import { KeyboardKeys } from "./KeyboardKeys";
import { KeyboardToolbar } from "./KeyboardToolbar";
import { ensureKeyboardFonts, keyboardSheetShadow, useKeyboardLook } from "./keyboard-look";
import { MessageBar } from "./MessageBar";
import { SuggestionChips } from "./SuggestionChips";

interface KeyboardStatusViewProps {
  caption?: string;
}

/** A still picture of a chat with the keyboard open, told to screen readers by its caption alone. */
export function KeyboardStatusView({
  caption = "KIRU ZOLT keyboard with on-device suggest",
}: KeyboardStatusViewProps) {
  const look = useKeyboardLook();
  useEffect(ensureKeyboardFonts, []);
  return (
    <View accessible role="img" aria-label={caption} style={styles.clip}>
      <View aria-hidden>
        <HomeGlowFill />
        <ChatHeader />
        <ChatThread />
        <MessageBar />
        <View style={[styles.sheet, { backgroundColor: look.sheet }]}>
          <KeyboardToolbar />
          <SuggestionChips />
          <KeyboardKeys />
          <View style={[styles.homeIndicator, { backgroundColor: look.white70 }]} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: "hidden", borderRadius: geometry.cardRadius },
  sheet: { gap: 8, paddingTop: 8, paddingBottom: 8, ...keyboardSheetShadow },
  homeIndicator: {
    alignSelf: "center",
    width: 112,
    height: 4,
    marginTop: 4,
    borderRadius: geometry.roundRadius,
  },
});
