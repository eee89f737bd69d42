import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { FighterRequest } from "../core/fighters-client";
import { ZonePress } from "../core/look/ZonePress";
import { Face } from "../core/people/Face";
import { placeLine } from "../core/place-line";
import type { profileCounts } from "./notices/profile-notices";

interface ProfileHeadProps {
  fighter: FighterRequest;
  counts: ReturnType<typeof profileCounts>;
  isOpeningCommunity: boolean;
  /** Something runs. */
  isResting: boolean;
  onPractice: () => void;
  onCommunity: () => void;
}

/** Who the user is as a fighter, and where to go from there. */
export function ProfileHead({ fighter, counts, ...props }: ProfileHeadProps) {
  const { fights, pending, wins } = counts;
  const isVerified = fighter.squat_verified;
  const facts = [placeLine(fighter), isVerified && "Verified"].filter(Boolean).join(" · ");
  return (
    <>
      <View style={[glowLook.card, styles.person]}>
        <View accessible role="img" aria-label={`${fighter.name} face`}>
          <Face name={fighter.name} size="large" />
        </View>
        <Text role="heading" style={[glowText.headline, styles.centred]}>
          {fighter.name}
        </Text>
        {facts !== "" && <Text style={[glowText.label, styles.centred]}>{facts}</Text>}
        {fighter.description.trim() !== "" && (
          <Text style={[glowText.lede, styles.centred]}>{fighter.description.trim()}</Text>
        )}
      </View>
      <View
        accessible
        aria-label={`Total fights ${fights}. Pending requests ${pending}. Wins ${wins}.`}
        style={[glowLook.card, styles.counts]}
      >
        <Count value={fights} label="Fights" />
        <Count value={pending} label="Pending" />
        <Count value={wins} label="Wins" />
      </View>
      <View style={styles.ways}>
        <ZonePress
          grows
          label="Practice zone"
          disabled={props.isResting}
          onPress={props.onPractice}
        />
        {isVerified && (
          <ZonePress
            grows
            isFilled
            label="Open community"
            isBusy={props.isOpeningCommunity}
            disabled={props.isResting}
            onPress={props.onCommunity}
          />
        )}
      </View>
    </>
  );
}

const Count = ({ value, label }: { value: number; label: string }) => (
  <View style={styles.count}>
    <Text style={glowText.headline}>{value}</Text>
    <Text style={glowText.caption}>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  person: { alignItems: "center", gap: 8 },
  centred: { textAlign: "center" },
  counts: { flexDirection: "row" },
  count: { flex: 1, alignItems: "center" },
  ways: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
