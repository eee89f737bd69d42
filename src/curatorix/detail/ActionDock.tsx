/*
 * Floats a bar of actions over the lower edge of a find's page. A find that can be edited gets
 * move, publish and delete, and another one gets a single save button. The work under way comes in
 * as a prop and decides which buttons rest, so the dock holds no state of its own. It tells its
 * height to the parent, because an absolutely placed view takes no room in the page's layout.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { CalmButton } from "../../ui/CalmButton";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import { detailIcons } from "./detail-icons";
import type { FindWork } from "./use-find-actions";

interface ActionDockProps {
  canEdit: boolean;
  /**
   * Of its values, "delete" and "keep" are looked at here; during other work the dock looks as it
   * does at rest.
   */
  working: FindWork;
  onMove: () => void;
  onPublish: () => void;
  onDelete: () => void;
  onKeep: () => void;
  /**
   * Called at each layout of the dock. Nothing is told when the dock goes away for the keyboard,
   * so the parent still has the last height then.
   */
  onHeight: (height: number) => void;
}

/** What can be done with a find. It makes way for the keyboard, which needs the room. */
export function ActionDock({ canEdit, working, onHeight, ...actions }: ActionDockProps) {
  // The app itself keeps off the phone's own strip at the lower edge.
  const { bottom: strip } = useSafeAreaInsets();
  const isTyping = useStore(keyboardHeight) > 0;
  // This has to stay below both hooks, since React needs the same hooks in the same order at each
  // render.
  if (isTyping) return null;

  const isDeleting = working === "delete";
  const isKeeping = working === "keep";
  // The gap counts the strip that is already kept free: a strip of 0 gives 16, one of 10 gives 6,
  // and one of 34 gives 0 instead of a negative offset.
  return (
    <View
      style={[styles.place, { bottom: Math.max(16 - strip, 0) }]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      <View style={styles.dock}>
        {canEdit ? (
          <>
            <GlowButton
              label="Move"
              icon={detailIcons.move}
              pressScale={0.96}
              onPress={actions.onMove}
              style={styles.button}
            />
            <View style={styles.line} />
            <GlowButton
              tone="bright"
              label="Publish"
              aria-label="Publish to a room"
              icon={detailIcons.publish}
              pressScale={0.96}
              disabled={isDeleting}
              onPress={actions.onPublish}
              style={styles.button}
            />
            <View style={styles.line} />
            <CalmButton
              aria-label="Archive or discard find"
              pressScale={0.92}
              disabled={isDeleting}
              onPress={actions.onDelete}
              style={[styles.disc, isDeleting && styles.resting]}
            >
              <LineIcon path={detailIcons.trash} size={20} color={homeOnGlow.coral} />
            </CalmButton>
          </>
        ) : (
          <GlowButton
            large
            tone="bright"
            label={isKeeping ? "Saving…" : "Save to Curatorix"}
            aria-label="Save to Curatorix"
            icon={detailIcons.publish}
            pressScale={0.96}
            disabled={isKeeping}
            onPress={actions.onKeep}
            style={styles.button}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The dock fills the width between the margins up to 420: a parent 390 wide leaves 390 - 32 = 358,
 * while one 800 wide shows it centred at 420. The buttons grow to share what the disc and the
 * lines leave over.
 */
const styles = StyleSheet.create({
  // Not "box-none": in the browser its buttons would take touches while the page takes none.
  place: {
    position: "absolute",
    left: 16,
    right: 16,
    alignItems: "center",
  },
  dock: {
    ...homeGlowCardFace,
    flexDirection: "row",
    // Very large text takes another line.
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    width: "100%",
    maxWidth: 420,
    padding: 10,
    borderRadius: 36,
  },
  button: { flexGrow: 1, gap: 6, paddingHorizontal: 10 },
  line: { width: 1, height: 24, backgroundColor: homeOnGlow.line },
  disc: {
    ...disc(44),
    borderWidth: 1,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.chip,
  },
  resting: { opacity: 0.5 },
});
