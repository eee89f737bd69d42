import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { isBackMeant } from "../../../platform/own-press";
import { Modal } from "../../../ui/dialog";
import { DsThemeProvider } from "../../../ui/look/theme";
import { Pressable } from "../../../ui/pressable";
import { useReduceMotion } from "../../../ui/reduce-motion";
import { useSideBar } from "../../../ui/use-side-bar";

interface ZoneDialogProps {
  visible: boolean;
  /** What a screen reader says as it comes, unless its content speaks by itself. */
  name?: string;
  /** What a touch beside the card does: "Close the result". */
  label: string;
  /** Asked for by that and by the phone's back. */
  onClose: () => void;
  /** A card of its own. */
  children: ReactNode;
}

/** In the middle of a live zone, over all of it. It never closes itself. */
export function ZoneDialog({ visible, name, ...props }: ZoneDialogProps) {
  const lessMotion = useReduceMotion();
  return (
    <Modal
      visible={visible}
      aria-label={name}
      transparent
      animationType={lessMotion ? "none" : "fade"}
      // It can come by itself, while the user is about to leave.
      onRequestClose={() => isBackMeant() && props.onClose()}
    >
      <DsThemeProvider appearance="dark">
        <Dialog {...props} />
      </DsThemeProvider>
    </Modal>
  );
}

function Dialog({ label, onClose, children }: Omit<ZoneDialogProps, "visible" | "name">) {
  const { top, bottom } = useSafeAreaInsets();
  const paddingHorizontal = useSideBar() + EDGE;
  return (
    <ScrollView
      style={styles.backdrop}
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + EDGE, paddingHorizontal, paddingBottom: bottom + EDGE },
      ]}
    >
      <Pressable
        role="button"
        aria-label={label}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
      />
      {children}
    </ScrollView>
  );
}

const EDGE = 24;

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: "rgba(0,0,0,0.62)" },
  content: { flexGrow: 1, justifyContent: "center" },
});
