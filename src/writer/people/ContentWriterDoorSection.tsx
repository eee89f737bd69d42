/*
 * Offers the way into the content writer: a tile, a heading and a rail of recent operations.
 * Threads from `useCapturedChats` are reduced to operations, which `cardOf` turns into rail items,
 * and `open` routes each press to a tool, a person or the writer. When there are no operations, a
 * line of text stands in for the rail.
 */
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { RecentShareReelRail } from "../../services/find-media/RecentShareReelRail";
import type { ShareReelItem } from "../../services/find-media/ShareReelCard";
import type { Session } from "../../services/http/session";
import type { ContactThread } from "../../services/writing/threads-client";
import { ActionTile } from "../../ui/action-tile/ActionTile";
import type { ActionTileItem } from "../../ui/action-tile/item";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { WriterFace } from "../writer-face";
import { useCapturedChats } from "./captured-chats";
import { collectRecentOperations, type RecentOperation } from "./recent-operations";

const TILE: ActionTileItem = {
  id: "writer",
  label: "Content writer",
  icon: "pencil",
  lede: "Lines, grammar, and people",
  tag: "Write",
  cta: "Open",
};

/**
 * Caps the rail and not the count: with 12 operations the heading says 12 and 8 cards are drawn.
 */
const MOST_CARDS = 8;

interface ContentWriterDoorSectionProps extends Session {
  /** Another number loads the operations again. */
  reloadToken: number;
  onOpenWriter: () => void;
  /**
   * When left out, `onOpenWriter` takes its place, so a tool's card opens the writer in general.
   */
  onOpenOperation?: (face: WriterFace) => void;
  onOpenContact?: (thread: ContactThread) => void;
}

/** The way to the content writer, with what was written last. */
export function ContentWriterDoorSection(props: ContentWriterDoorSectionProps) {
  const { onOpenWriter, onOpenOperation = onOpenWriter, onOpenContact } = props;
  // An empty base URL or device key keeps loading off, and the section then says that nothing is
  // written yet.
  const chats = useCapturedChats(props, {
    enabled: props.apiBaseUrl !== "" && props.deviceKey !== "",
    reloadToken: props.reloadToken,
  });
  const operations = useMemo(() => collectRecentOperations(chats.items), [chats.items]);

  // A suggest operation names its thread by id, so the full thread is looked up among the loaded
  // ones. If it isn't found, or there is no `onOpenContact`, the press still leads to the writer.
  const open = (operation: RecentOperation) => {
    if (operation.kind === "writer") return onOpenOperation(operation.face);
    const thread = chats.items.find(({ id }) => id === operation.threadId);
    if (thread && onOpenContact) onOpenContact(thread);
    else onOpenWriter();
  };
  const items = operations
    .slice(0, MOST_CARDS)
    .map((operation) => cardOf(operation, () => open(operation)));

  // Without cards the first message that holds is shown: loading, then failure, then emptiness.
  // The order keeps a first load or an error from reading as "Nothing written yet."
  return (
    <View style={styles.section}>
      <ActionTile item={TILE} clay={false} onGlow onPress={onOpenWriter} />
      <OperationsHead count={operations.length} onViewAll={onOpenWriter} />
      {items.length > 0 ? (
        <RecentShareReelRail headless items={items} />
      ) : (
        <Text style={[glowText.lede, glowLook.plate]}>
          {(chats.isFirstLoad && "Loading operations") ||
            (chats.errorBelow(operations) && "Could not load operations") ||
            "Nothing written yet."}
        </Text>
      )}
    </View>
  );
}

/**
 * For `suggest` the person is both the detail and part of the spoken label. The other kind is
 * spoken by its title alone, so its detail is only seen.
 */
function cardOf(operation: RecentOperation, onPress: () => void): ShareReelItem {
  const { id, label: title } = operation;
  return operation.kind === "suggest"
    ? {
        id,
        title,
        detail: operation.person,
        accessibilityLabel: `Open Suggest with ${operation.person}`,
        onPress,
      }
    : { id, title, detail: operation.detail, accessibilityLabel: `Open ${title}`, onPress };
}

function OperationsHead({ count, onViewAll }: { count: number; onViewAll: () => void }) {
  return (
    <View style={glowLook.wrap}>
      <CountedHeading title="Recent operations" count={count} />
      <GlowButton
        label="View all"
        aria-label="View all content writer operations"
        accessibilityHint="Opens Content writer."
        onPress={onViewAll}
        style={styles.viewAll}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  // In large text "View all" has no room beside the heading.
  viewAll: { marginStart: "auto" },
});
