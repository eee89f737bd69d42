import { useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import {
  dismissUpdate,
  getUpdateStatus,
  isUpdatePromptVisible,
  subscribeUpdateStatus,
} from "../../services/updates/update-status";
import { Modal } from "../../ui/dialog";
import { UpdateDialog } from "./UpdateDialog";

/** Offers a newer build over everything else, and shows how it comes. */
export function UpdatePrompt() {
  const status = useSyncExternalStore(subscribeUpdateStatus, getUpdateStatus);
  return (
    <Modal
      visible={isUpdatePromptVisible(status)}
      transparent
      animationType="fade"
      onRequestClose={() => status.kind === "available" && dismissUpdate()}
    >
      <View style={styles.scrim}>
        <UpdateDialog status={status} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  scrim: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: 24,
    backgroundColor: "rgba(0, 0, 0, 0.6)",
  },
});
