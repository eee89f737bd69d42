import type { ReactNode } from "react";
import { Modal, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight, lowerKeyboard } from "../../platform/keyboard";
import { KeyboardSheet } from "../KeyboardSheet";
import { Text } from "../text";
import { glowLook, glowText } from "./glow-look";

interface GlowSheetProps {
  visible: boolean;
  title: string;
  /** Asked for by the phone's back and by a touch beside the card. While something runs, ignore it. */
  onClose: () => void;
  /** The buttons, which stay in sight however long the rest is. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** A card at the foot of the screen, over the dimmed page, and above the keyboard. */
export function GlowSheet({ visible, title, onClose, footer, children }: GlowSheetProps) {
  return (
    <Modal
      visible={visible}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <Sheet title={title} onClose={onClose} footer={footer}>
        {children}
      </Sheet>
    </Modal>
  );
}

function Sheet({ title, onClose, footer, children }: Omit<GlowSheetProps, "visible">) {
  const { top, bottom } = useSafeAreaInsets();
  // Who types looks for a way to see more, and not to lose the sheet.
  const leave = () => (keyboardHeight.get() > 0 ? lowerKeyboard() : onClose());
  return (
    <KeyboardSheet style={[styles.scrim, { paddingTop: top + EDGE, paddingBottom: bottom + EDGE }]}>
      <Pressable aria-hidden tabIndex={-1} onPress={leave} style={StyleSheet.absoluteFill} />
      <View style={styles.card}>
        <Text role="heading" numberOfLines={2} style={glowText.title}>
          {title}
        </Text>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.body}
          contentContainerStyle={styles.content}
        >
          {children}
        </ScrollView>
        {footer && <View style={styles.footer}>{footer}</View>}
      </View>
    </KeyboardSheet>
  );
}

const EDGE = 16;

const styles = StyleSheet.create({
  scrim: {
    flex: 1,
    justifyContent: "flex-end",
    paddingHorizontal: EDGE,
    backgroundColor: "rgba(28, 22, 38, 0.6)",
  },
  card: { ...glowLook.card, maxHeight: "80%", flexShrink: 1 },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 12 },
  footer: { gap: 10 },
});
