import { View } from "react-native";
import type { FriendPerson } from "../../services/friends/friends-client";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { type Deed, deedsFor } from "./deeds";
import { nameOf } from "./person-name";

const BUTTONS: Record<Deed, { label: string; tone: "bright" | "quiet" }> = {
  add: { label: "Add", tone: "bright" },
  accept: { label: "Accept", tone: "bright" },
  decline: { label: "Decline", tone: "quiet" },
  remove: { label: "Remove", tone: "quiet" },
};

export interface DeedButtonsProps {
  person: FriendPerson;
  /** Something is being done about the person. */
  isBusy: boolean;
  /** Another stood in this place a moment ago: a press may be meant for them. */
  isResting: boolean;
  onAct: (deed: Deed, person: FriendPerson) => void;
}

/** What can be done about somebody, or that it's their turn. */
export function DeedButtons({ person, isBusy, isResting, onAct }: DeedButtonsProps) {
  if (person.relation === "requested") {
    return (
      <View style={glowLook.badge}>
        <Text style={glowText.label}>Requested</Text>
      </View>
    );
  }
  const deeds = deedsFor(person);
  if (deeds.length === 0) return null;
  return (
    <View style={glowLook.wrap}>
      {deeds.map((deed) => (
        <GlowButton
          key={deed}
          {...BUTTONS[deed]}
          aria-label={`${BUTTONS[deed].label} ${nameOf(person)}`}
          // A "false" would hide the other state, which doesn't show in the look.
          disabled={isBusy || undefined}
          aria-disabled={isBusy || isResting}
          onPress={isResting ? undefined : () => onAct(deed, person)}
        />
      ))}
    </View>
  );
}
