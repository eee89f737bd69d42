import { memo } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import type { Fighter } from "../../core/clients/fighters-client";
import { ZonePress } from "../../core/look/ZonePress";
import { Face } from "../../core/people/Face";
import { placeLine } from "../../core/place-line";

interface FighterCardProps {
  fighter: Fighter;
  /** The user is a fighter too, and doesn't follow others. */
  isFighter: boolean;
  /** What is under way, here or elsewhere: the id of who is being followed, or not any more; "" for nothing. */
  busy: string;
  onOpen: (fighter: Fighter) => void;
  onFollow: (fighter: Fighter) => void;
  /** Missing where nobody can be challenged. */
  onChallenge?: (fighter: Fighter) => void;
}

/** How many stand side by side: on narrow phones three would have no room for names in larger letters. */
export function useRosterColumns() {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < ROOM_FOR_THREE ? 2 : 3;
}

/** As wide as in letters of the usual size. */
const ROOM_FOR_THREE = 250;

const LONG_PRESS_MS = 450;

/** A fighter in the grid. */
export const FighterCard = memo(function FighterCard(props: FighterCardProps) {
  const { fighter, isFighter, busy, onOpen, onFollow, onChallenge } = props;
  const { name, you_follow } = fighter;
  const challenge = isFighter && onChallenge ? () => onChallenge(fighter) : undefined;
  const place = placeLine(fighter);
  const verb = you_follow ? "Unfollow" : "Follow";
  return (
    <View style={styles.tile}>
      <CalmButton
        aria-label={[`Open ${name}'s profile`, place].filter(Boolean).join(", ")}
        accessibilityHint={challenge && "Long press to challenge"}
        accessibilityActions={challenge && [{ name: "longpress", label: "Challenge" }]}
        onAccessibilityAction={challenge}
        pressScale={0.98}
        delayLongPress={LONG_PRESS_MS}
        onLongPress={challenge}
        onPress={() => onOpen(fighter)}
        style={[glowLook.card, styles.card]}
      >
        <View style={styles.place}>
          {place !== "" && (
            <Text
              maxFontSizeMultiplier={1.1}
              numberOfLines={3}
              style={[glowText.caption, styles.chip]}
            >
              {place}
            </Text>
          )}
        </View>
        <Face name={name} />
        <Text numberOfLines={2} style={[glowText.label, styles.name]}>
          {name}
        </Text>
      </CalmButton>
      {!isFighter && (
        <ZonePress
          isSmall
          label={verb}
          aria-label={`${verb} ${name}`}
          isBusy={busy === fighter.user_id}
          disabled={busy !== ""}
          onPress={() => onFollow(fighter)}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { flexGrow: 1, gap: 6 },
  card: {
    flexGrow: 1,
    alignItems: "center",
    gap: 8,
    padding: 2,
    paddingTop: 8,
    paddingBottom: 12,
    borderRadius: 20,
  },
  // As high as the longest of its row, also without a word: the faces stand side by side.
  place: { flexGrow: 1, alignSelf: "stretch", alignItems: "flex-end", minHeight: 20 },
  chip: {
    ...glowLook.tag,
    alignSelf: "flex-end",
    paddingHorizontal: 4,
    paddingVertical: 2,
    textAlign: "right",
  },
  // Most names have room on one line of a small phone.
  name: { maxWidth: "100%", fontSize: 13, textAlign: "center" },
});
