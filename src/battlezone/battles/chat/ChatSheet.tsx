import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Modal } from "../../../ui/dialog";
import { homeGlowCardEdge, homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { IconButton } from "../../../ui/glow/IconButton";
import { icons } from "../../../ui/icons";
import { KeyboardSheet } from "../../../ui/keyboard/KeyboardSheet";
import { Pressable } from "../../../ui/pressable";
import { useReduceMotion } from "../../../ui/reduce-motion";
import { Text } from "../../../ui/text";
import { useSideBar } from "../../../ui/use-side-bar";
import { WholeChat, type WholeChatProps } from "./WholeChat";

interface ChatSheetProps extends WholeChatProps {
  visible: boolean;
  onClose: () => void;
}

/** The chat of a fight, which goes on above it. */
export function ChatSheet({ visible, onClose, ...chat }: ChatSheetProps) {
  const lessMotion = useReduceMotion();
  return (
    <Modal
      visible={visible}
      transparent
      animationType={lessMotion ? "none" : "slide"}
      onRequestClose={onClose}
    >
      <Sheet {...chat} onClose={onClose} />
    </Modal>
  );
}

function Sheet({ onClose, ...chat }: Omit<ChatSheetProps, "visible">) {
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const paddingHorizontal = useSideBar();
  return (
    <KeyboardSheet style={[styles.scrim, { paddingTop: top, paddingHorizontal }]}>
      <Pressable
        role="button"
        aria-label="Close Chat"
        onPress={onClose}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.sheet, { maxHeight: height * 0.86 }]}>
        <View style={styles.head}>
          <Text role="heading" style={[glowText.title, styles.title]}>
            Chat
          </Text>
          <IconButton label="Close" icon={icons.cross} onPress={onClose} />
        </View>
        <WholeChat {...chat} />
      </View>
    </KeyboardSheet>
  );
}

const styles = StyleSheet.create({
  scrim: { flex: 1, justifyContent: "flex-end", backgroundColor: "rgba(0, 0, 0, 0.62)" },
  // As high as its lines may become: they would else push the field about as they come.
  sheet: {
    ...homeGlowCardEdge,
    flexShrink: 1,
    height: 540,
    // Darker than a card: the lines lie on plates of that colour.
    backgroundColor: homeOnGlow.plate,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  head: { ...glowLook.row, paddingHorizontal: 18, paddingTop: 14 },
  title: { flex: 1 },
});
