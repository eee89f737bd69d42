import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/home-look";
import { Text } from "../../ui/text";
import type { RoomHighlight } from "../rails/HomeRecentRails";

export interface MetaRowProps {
  highlight: RoomHighlight | null;
  /** Missing until it is known. */
  pulse?: number;
  onOpenRoom?: (roomId: string) => void;
  onOpenBattleZone?: () => void;
}

/** How things stand, in a few words. */
export function MetaRow({ highlight, pulse, onOpenRoom, onOpenBattleZone }: MetaRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.good}>
        <Dot size={8} color={homeLook.emerald} />
        <Text style={styles.word}>you’re good</Text>
      </View>
      {highlight && onOpenRoom && (
        <Highlight {...highlight} onPress={() => onOpenRoom(highlight.id)} />
      )}
      {pulse !== undefined && (
        <CalmButton
          role={onOpenBattleZone ? "button" : undefined}
          aria-label={`${pulse} pulse`}
          static={!onOpenBattleZone}
          onPress={onOpenBattleZone}
          style={styles.pulse}
        >
          <View style={glowLook.badge}>
            <Text style={styles.word}>{pulse} pulse</Text>
          </View>
        </CalmButton>
      )}
    </View>
  );
}

function Highlight({ name, unseen, onPress }: RoomHighlight & { onPress: () => void }) {
  const words = `${unseen} new in ${name}`;
  return (
    <CalmButton aria-label={words} onPress={onPress} style={styles.highlight}>
      <Text numberOfLines={1} style={styles.news}>
        {words}
      </Text>
    </CalmButton>
  );
}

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
  highlight: { flexGrow: 1, flexShrink: 1, flexBasis: 96, minHeight: 44, justifyContent: "center" },
  news: { ...glowText.label, fontSize: 13, textDecorationLine: "underline" },
  pulse: { justifyContent: "center", minHeight: 44, marginStart: "auto" },
});
