import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { homeOnGlow } from "../../../ui/glow/glow";
import { BackButton } from "../../../ui/HeaderRow";
import type { Battle } from "../../core/battles-client";
import { RoomMark } from "../../core/look/RoomMark";
import { hereLabel } from "../../core/look/zone-words";
import { useSecondsLeft } from "../../core/use-seconds-left";
import { headline } from "./fight-facts";
import { useStartClock } from "./use-start-clock";

interface FightHeaderProps {
  battle: Battle;
  /** Nobody can leave right now. */
  isHeld: boolean;
  onLeave: () => void;
  onPeople: () => void;
}

/** Over the pictures of a fight: where it stands, who is here, and the way out. */
export function FightHeader({ battle, isHeld, onLeave, onPeople }: FightHeaderProps) {
  const here = hereLabel(battle.people.length);
  return (
    <View style={styles.header}>
      <BackButton
        label="Leave this battle"
        edge={homeOnGlow.chipLine}
        disabled={isHeld}
        onPress={onLeave}
      />
      <View style={styles.state}>
        <FightState battle={battle} />
      </View>
      <GlowButton label={here} onPress={onPeople} style={styles.pill} />
      <GlowButton
        label="Leave"
        aria-label="Leave this battle"
        disabled={isHeld}
        onPress={onLeave}
        style={styles.pill}
      />
    </View>
  );
}

function FightState({ battle: { fight, ...battle } }: { battle: Battle }) {
  const { toStart } = useStartClock({ fight, ...battle });
  const left = useSecondsLeft(fight.clock_ends_at, fight.clock_seconds, fight.phase === "live");
  return <RoomMark tone="live" label={headline(fight.phase, toStart, left)} />;
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 12,
  },
  state: { flexGrow: 1, flexShrink: 1 },
  pill: { paddingHorizontal: 8 },
});
