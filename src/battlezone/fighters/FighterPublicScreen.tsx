import { ScrollView, StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { PageNote } from "../../ui/glow/PageNote";
import { BackButton } from "../../ui/HeaderRow";
import { usePageAnnounced } from "../../ui/use-announced";
import type { Fighter } from "../core/clients/fighters-client";
import { LIFTS } from "../core/lift-table";
import { ZonePress } from "../core/look/ZonePress";
import { FighterIntro } from "./FighterIntro";

interface FighterPublicScreenProps {
  fighter: Fighter;
  /** The user is a fighter too: they challenge others, and don't follow them. */
  isFighter: boolean;
  error: string;
  /** What runs: the fighter's id while the user follows them, "community" while that opens. */
  busy: string;
  onBack: () => void;
  onFollow: () => void;
  /** Joins it first, if need be. */
  onCommunity: () => void;
  /** Missing where nobody can be challenged. */
  onChallenge?: () => void;
}

/** What everybody can see of a fighter. */
export function FighterPublicScreen(props: FighterPublicScreenProps) {
  const { fighter, isFighter, error, busy, onBack, onFollow, onCommunity, onChallenge } = props;
  const { name, fights } = fighter;
  usePageAnnounced(name);
  const verb = fighter.is_you || fighter.you_joined ? "Open" : "Join";
  return (
    <>
      <View style={styles.header}>
        <BackButton edge={homeOnGlow.chipLine} onPress={onBack} />
      </View>
      <ScrollView contentContainerStyle={styles.page}>
        <FighterIntro
          fighter={fighter}
          isYou={fighter.is_you}
          isVerified
          size={104}
          counts={[
            { value: fights, label: "Fights" },
            ...Object.values(LIFTS).flatMap(({ label, total }) =>
              total ? [{ value: fighter[total.field], label: total.label, spoken: label }] : [],
            ),
          ]}
        />
        <View style={glowLook.wrap}>
          {!fighter.is_you && isFighter && onChallenge && (
            <ZonePress
              grows
              isFilled
              label="Challenge now"
              aria-label={`Challenge ${name} now`}
              disabled={busy !== ""}
              onPress={onChallenge}
            />
          )}
          {!fighter.is_you && !isFighter && (
            <ZonePress
              grows
              label={fighter.you_follow ? "Unfollow" : "Follow"}
              aria-label={`${fighter.you_follow ? "Unfollow" : "Follow"} ${name}`}
              isBusy={busy === fighter.user_id}
              disabled={busy !== ""}
              onPress={onFollow}
            />
          )}
          <ZonePress
            grows
            isFilled={fighter.is_you || !isFighter}
            label={`${verb} community`}
            aria-label={`${verb} ${name}'s community`}
            isBusy={busy === "community"}
            disabled={busy !== ""}
            onPress={onCommunity}
          />
        </View>
      </ScrollView>
      <PageNote error={error} />
    </>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", paddingHorizontal: 16, paddingVertical: 8 },
  page: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 32 },
});
