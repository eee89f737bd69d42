/*
 * Lays out a scrolling page with a title, the composer and a tile that leads to the recent
 * operations. It keeps no state: an opened tool and a press on the tile both go straight to the
 * caller. The composer gets neither the glow nor a device key, so it takes its larger look and its
 * default key.
 */
import { StyleSheet } from "react-native";
import { ActionTile } from "../../ui/action-tile/ActionTile";
import type { ActionTileItem } from "../../ui/action-tile/item";
import { DsBackground } from "../../ui/ds/DsBackground";
import { homeOnGlow } from "../../ui/glow/glow";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { typography } from "../../ui/look/typography";
import { PageTitle } from "../../ui/PageTitle";
import type { WriterFace } from "../writer-face";
import { WriteComposer } from "./WriteComposer";

/**
 * Kept outside the component, so each render passes the same object.
 */
const OPERATIONS: ActionTileItem = {
  id: "chats",
  label: "Recent operations",
  icon: "chats",
  lede: "Operations and people",
  well: "muted",
  chevron: true,
};

interface WriteScreenProps {
  onOpenTool: (face: WriterFace, draft: string) => void;
  onOpenOperations: () => void;
}

/** A plain page to write on. */
export function WriteScreen({ onOpenTool, onOpenOperations }: WriteScreenProps) {
  return (
    <DsBackground>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <PageTitle style={styles.heading}>Write</PageTitle>
        <WriteComposer onOpenTool={onOpenTool} />
        <ActionTile
          item={OPERATIONS}
          clay={false}
          onPress={() => {
            // Logged before the caller is told, so the line is written even if opening fails.
            console.info("[write] recent operations");
            onOpenOperations();
          }}
        />
      </KeyboardScrollView>
    </DsBackground>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, padding: 16 },
  heading: { ...typography.headlineMedium, color: homeOnGlow.ink },
});
