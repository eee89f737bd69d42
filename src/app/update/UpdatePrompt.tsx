/*
 * Connects the update status, which lives outside React, to a modal above the app. Each change of
 * the status draws the prompt again, and the status alone decides whether it is visible.
 */
import { type ReactNode, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import {
  dismissUpdate,
  getUpdateStatus,
  isUpdatePromptVisible,
  subscribeUpdateStatus,
} from "../../services/updates/update-status";
import { Modal } from "../../ui/dialog";
import { useSideBar } from "../../ui/use-side-bar";
import { UpdateDialog } from "./UpdateDialog";

/** Offers a newer build over everything else, and shows how it comes. */
export function UpdatePrompt() {
  // The getter has to return the same object until the status really changes, or React would keep
  // rendering.
  const status = useSyncExternalStore(subscribeUpdateStatus, getUpdateStatus);
  return (
    <Modal
      visible={isUpdatePromptVisible(status)}
      transparent
      animationType="fade"
      onRequestClose={() => status.kind === "available" && dismissUpdate()}
    >
      <Scrim>
        <UpdateDialog status={status} />
      </Scrim>
    </Modal>
  );
}

/** Reaches beneath the phone's bars, and its card doesn't. */
function Scrim({ children }: { children: ReactNode }) {
  // The scrim fills the screen, and the insets go into its padding: with 40 at the top, the card
  // starts no higher than 64.
  const { top, bottom } = useSafeAreaInsets();
  const edges = {
    paddingTop: top + EDGE,
    paddingHorizontal: useSideBar() + EDGE,
    paddingBottom: bottom + EDGE,
  };
  return <View style={[styles.scrim, edges]}>{children}</View>;
}

/**
 * Declared below its use, which works because Scrim reads it only when it renders.
 */
const EDGE = 24;

const styles = StyleSheet.create({
  scrim: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0, 0, 0, 0.6)",
  },
});
