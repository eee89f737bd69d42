/*
 * Offers a new task, the recent tasks and the connections as a set of chips above the talk. The
 * same chips are laid out in one of two ways: wrapped into rows where there is room, or in a
 * single row that scrolls sideways. The open keyboard, a narrow window or large text leads to the
 * single row.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { keyboardHeight } from "../platform/keyboard";
import { useStore } from "../platform/store";
import { GlowButton } from "../ui/glow/GlowButton";
import { icons } from "../ui/icons";
import { ConnectionChips } from "./connections/ConnectionChips";
import type { Connections } from "./connections/use-connections";

interface TaskChipsProps {
  connections: Connections;
  isBusy: boolean;
  onNewTask: () => void;
  onOpenRecent: () => void;
}

/** Where the chips take three rows at most, in points at the plain text size. */
const ROOMY_WIDTH = 340;

/** What can be done besides talking. */
export function TaskChips({ connections, isBusy, onNewTask, onOpenRecent }: TaskChipsProps) {
  const isTyping = useStore(keyboardHeight) > 0;
  const { width, fontScale } = useWindowDimensions();
  // Dividing by fontScale makes larger text count as a narrower window: 360 points pass at scale
  // 1, but at 1.3 they count as about 277 and the chips scroll.
  const hasRoom = !isTyping && width / fontScale >= ROOMY_WIDTH;
  const chips = (
    <>
      <GlowButton label="New task" icon={icons.plus} disabled={isBusy} onPress={onNewTask} />
      <GlowButton label="Recent" icon={icons.clock} disabled={isBusy} onPress={onOpenRecent} />
      <ConnectionChips connections={connections} isBusy={isBusy} />
    </>
  );
  // React mounts the chips anew when the layout changes between the two, so a chip can't keep
  // state of its own across the keyboard's opening.
  if (hasRoom) return <View style={[styles.chips, styles.wrapping]}>{chips}</View>;
  // Several rows of them would leave no room for the talk.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
      contentContainerStyle={styles.chips}
    >
      {chips}
    </ScrollView>
  );
}

/**
 * A ScrollView grows and shrinks by default; both are turned off so that the row keeps the height
 * of its chips.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: "row", gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
  wrapping: { flexWrap: "wrap" },
  scroll: { flexGrow: 0, flexShrink: 0 },
});
