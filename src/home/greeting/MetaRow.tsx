/*
 * A row of small facts below the greeting: a fixed word of comfort, the room with something new,
 * and the pulse. The last two are left out until there is something to show, and each is a button
 * with its own callback. In a narrow row they wrap onto further lines.
 */
import { StyleSheet, View } from "react-native";
import type { RoomListItem } from "../../services/rooms/room-records";
import { CalmButton } from "../../ui/CalmButton";
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";

export interface MetaRowProps {
  /** The first room with something new. */
  highlight?: RoomListItem;
  /** Missing until it is known. */
  pulse?: number;
  /**
   * Without it the highlight isn't shown at all, even if there is a room, as the press would lead
   * nowhere.
   */
  onOpenRoom?: (roomId: string) => void;
  onOpenBattleZone: () => void;
}

/** How things stand, in a few words. */
export function MetaRow({ highlight, pulse, onOpenRoom, onOpenBattleZone }: MetaRowProps) {
  // The pulse is compared with undefined, not tested for truth, so that a pulse of 0 is shown as
  // "0 pulse" and doesn't vanish.
  return (
    <View style={styles.row}>
      <View style={styles.good}>
        <Dot size={8} color={homeLook.emerald} />
        <Text style={styles.word}>you’re good</Text>
      </View>
      {highlight && onOpenRoom && (
        <Highlight room={highlight} onPress={() => onOpenRoom(highlight.id)} />
      )}
      {pulse !== undefined && (
        <CalmButton aria-label={`${pulse} pulse`} onPress={onOpenBattleZone} style={styles.pulse}>
          <View style={glowLook.badge}>
            <Text style={styles.word}>{pulse} pulse</Text>
          </View>
        </CalmButton>
      )}
    </View>
  );
}

function Highlight({ room, onPress }: { room: RoomListItem; onPress: () => void }) {
  // LEAST is declared further down, which works because it is read when the component renders,
  // after the module has been run.
  const beginning = useBeginning(LEAST);
  // Used for both the spoken label and the visible text, so they match: 3 unseen in a room called
  // Tea gives "3 new in Tea". The visible text is cut after two lines, the label isn't.
  const words = `${room.unseen_count} new in ${room.name}`;
  return (
    <CalmButton aria-label={words} onPress={onPress} style={[beginning, styles.highlight]}>
      <Text numberOfLines={2} style={styles.news}>
        {words}
      </Text>
    </CalmButton>
  );
}

/** With less room, the pill goes below. */
const LEAST = 96;

/**
 * The automatic start margin pushes the pulse to the far end of its line, also when no highlight
 * stands between. The minimum height of 44 keeps the small text easy to hit, and the word of
 * comfort shares it to stay level with the buttons.
 */
const styles = StyleSheet.create({
  row: {
    ...glowLook.row,
    // In large text the pill takes a line of its own.
    flexWrap: "wrap",
    columnGap: 12,
    rowGap: 0,
    marginBottom: -6,
    paddingTop: 8,
    borderTopWidth: 1,
    borderColor: homeOnGlow.line,
  },
  good: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 44 },
  word: { ...glowText.label, fontSize: 13 },
  highlight: { minHeight: 44, justifyContent: "center" },
  news: { ...glowText.label, fontSize: 13, textDecorationLine: "underline" },
  pulse: { justifyContent: "center", minHeight: 44, marginStart: "auto" },
});
