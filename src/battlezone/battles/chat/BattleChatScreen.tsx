import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { KeyboardSheet } from "../../../ui/keyboard/KeyboardSheet";
import { useSideBar } from "../../../ui/use-side-bar";
import { WholeChat, type WholeChatProps } from "./WholeChat";

interface BattleChatScreenProps extends WholeChatProps {
  onClose: () => void;
}

/** The chat of a fight, over the whole screen. */
export function BattleChatScreen({ onClose, ...chat }: BattleChatScreenProps) {
  const { top } = useSafeAreaInsets();
  const paddingHorizontal = useSideBar();
  return (
    <KeyboardSheet style={[styles.page, { paddingTop: top, paddingHorizontal }]}>
      <GlowHeader title="Chat" backLabel="Close" onBack={onClose} />
      <WholeChat {...chat} />
    </KeyboardSheet>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
