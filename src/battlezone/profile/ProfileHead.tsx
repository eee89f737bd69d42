import { View } from "react-native";
import { glowLook } from "../../ui/glow/glow-look";
import type { FighterRequest } from "../core/clients/fighters-client";
import { ZonePress } from "../core/look/ZonePress";
import { ZoneGuide } from "../core/tutorials/ZoneGuide";
import { FighterIntro } from "../fighters/FighterIntro";
import type { profileCounts } from "./notices/profile-notices";

interface ProfileHeadProps {
  fighter: FighterRequest;
  counts?: ReturnType<typeof profileCounts>;
  /** What is under way; "" for nothing. */
  busy: string;
  onPractice: () => void;
  onCommunity: () => void;
}

/** Who the user is as a fighter, and where to go from there. */
export function ProfileHead({ fighter, counts, busy, ...props }: ProfileHeadProps) {
  const isVerified = fighter.squat_verified;
  return (
    <>
      <ZoneGuide isOnCard>
        <FighterIntro
          fighter={fighter}
          isVerified={isVerified}
          size={64}
          counts={[
            { value: counts?.fights, label: "Fights", spoken: "Total fights" },
            { value: counts?.pending, label: "Pending", spoken: "Pending requests" },
            { value: counts?.wins, label: "Wins" },
          ]}
        />
      </ZoneGuide>
      <View style={glowLook.wrap}>
        <ZonePress grows label="Practice zone" disabled={busy !== ""} onPress={props.onPractice} />
        {isVerified && (
          <ZonePress
            grows
            isFilled
            label="Open community"
            isBusy={busy === "community"}
            disabled={busy !== ""}
            onPress={props.onCommunity}
          />
        )}
      </View>
    </>
  );
}
