import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { closeClock, pickTimeOfDay } from "../../../platform/time-picker";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { icons } from "../../../ui/icons";
import { useOnScreen } from "../../../ui/on-screen";
import { clockFromDate } from "../../../words/local-instant";
import { clockLabel } from "../../../words/locale-time";

interface TimeClockProps {
  /** HH:MM, or "" until it is set. */
  clock: string;
  onSet: (clock: string) => void;
}

/** A time of day, set on the phone's own clock. */
export function TimeClock({ clock, onSet }: TimeClockProps) {
  const label = clockLabel(clock);
  const isOnScreen = useOnScreen();
  useEffect(() => (isOnScreen ? closeClock : undefined), [isOnScreen]);
  async function set() {
    const picked = await pickTimeOfDay(clock || clockFromDate(new Date()));
    if (picked) onSet(picked);
  }
  return (
    <GlowButton
      icon={icons.clock}
      label={label || "Set time"}
      aria-label={label ? `Time ${label}` : "Set the time"}
      onPress={set}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({ row: { minHeight: 48, justifyContent: "flex-start" } });
