import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { geometry } from "../../ui/look/metrics";
import { usePageHeight } from "../../ui/use-page-height";
import { ChatHeader } from "./ChatHeader";
import { KeyboardKeys } from "./KeyboardKeys";
import { KeyboardToolbar } from "./KeyboardToolbar";
import { ensureKeyboardFonts, keyboardLook, keyboardSheetShadow } from "./keyboard-look";
import { MessageBar } from "./MessageBar";
import { PictureChat } from "./PictureChat";
import { PictureChips } from "./PictureChips";

/** What the rest of the picture and the page around it take of the page's height. */
const AROUND_CHAT = 710;

/** A still picture of a chat with the keyboard open, told to screen readers by its caption alone. */
export function KeyboardStatusView({ caption }: { caption: string }) {
  const height = usePageHeight();
  useEffect(ensureKeyboardFonts, []);
  return (
    <View accessible role="img" aria-label={caption} style={styles.clip}>
      <View aria-hidden>
        <HomeGlowFill />
        <ChatHeader />
        <View style={[styles.chat, { maxHeight: Math.max(0, height - AROUND_CHAT) }]}>
          <PictureChat />
        </View>
        <MessageBar />
        <View style={styles.sheet}>
          <KeyboardToolbar />
          <PictureChips />
          <KeyboardKeys />
          <View style={styles.homeIndicator} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: "hidden", borderRadius: geometry.cardRadius },
  // On a low window the chat's older part makes room for the keyboard.
  chat: { justifyContent: "flex-end", overflow: "hidden" },
  sheet: {
    gap: 8,
    paddingVertical: 8,
    backgroundColor: keyboardLook.sheet,
    ...keyboardSheetShadow,
  },
  homeIndicator: {
    alignSelf: "center",
    width: 112,
    height: 4,
    marginTop: 4,
    borderRadius: geometry.roundRadius,
    backgroundColor: keyboardLook.white70,
  },
});
