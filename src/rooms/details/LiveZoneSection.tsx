import { StyleSheet } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowSection } from "../../ui/glow/GlowSection";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import type { LiveZones } from "../room/use-live-zones";
import { DividedRows } from "./DividedRows";

interface LiveZoneSectionProps {
  live: LiveZones;
  onCreate: () => void;
  onOpen: (zoneId: string) => void;
}

/** The private zones that people of the room are in, and the way to a new one. */
export function LiveZoneSection({ live, onCreate, onOpen }: LiveZoneSectionProps) {
  const lines = useLines();
  const { zones, isReady, error } = live;
  const note = error || (isReady && zones.length === 0 ? "No zone is open" : "");
  return (
    <GlowSection title="Live">
      {note !== "" && <Text style={glowText.lede}>{note}</Text>}
      <GlowButton label="New private zone" aria-label="Create a private zone" onPress={onCreate} />
      {zones.length > 0 && (
        <DividedRows>
          {zones.map(({ id, name, people }) => (
            <CalmButton
              key={id}
              aria-label={`${name}, ${people} inside`}
              onPress={() => onOpen(id)}
              style={styles.zone}
            >
              <Dot size={8} color={homeLook.emerald} />
              <Text numberOfLines={lines(1)} style={styles.name}>
                {name}
              </Text>
              <Text style={glowText.caption}>{people} inside</Text>
            </CalmButton>
          ))}
        </DividedRows>
      )}
    </GlowSection>
  );
}

const styles = StyleSheet.create({
  zone: { ...glowLook.row, minHeight: 48 },
  name: { ...glowText.line, flex: 1 },
});
