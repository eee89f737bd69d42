import { View } from "react-native";
import type { FriendPerson } from "../../services/friends/friends-client";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { RowButton } from "../../ui/glow/RowButton";
import { Text } from "../../ui/text";
import { actionsFor, type FriendAction } from "./friend-actions";
import { nameOf } from "./person-name";

const BUTTONS: Record<FriendAction, { label: string; done: string; tone: "bright" | "quiet" }> = {
  add: { label: "Add", done: "Requested", tone: "bright" },
  accept: { label: "Accept", done: "Accepted", tone: "bright" },
  decline: { label: "Decline", done: "Declined", tone: "quiet" },
  remove: { label: "Remove", done: "Removed", tone: "quiet" },
};

export interface ActionButtonsProps {
  person: FriendPerson;
  /** Something is being done about the person. */
  isBusy: boolean;
  onAct: (action: FriendAction, person: FriendPerson) => Promise<boolean>;
}

/** What can be done about somebody, or that it's their turn. */
export function ActionButtons({ person, isBusy, onAct }: ActionButtonsProps) {
  if (person.relation === "requested") {
    return (
      <View style={glowLook.badge}>
        <Text style={glowText.label}>Requested</Text>
      </View>
    );
  }
  const actions = actionsFor(person);
  if (actions.length === 0) return null;
  return (
    <View style={glowLook.wrap}>
      {actions.map((action) => (
        <RowButton
          key={action}
          row={person}
          {...BUTTONS[action]}
          aria-label={`${BUTTONS[action].label} ${nameOf(person)}`}
          disabled={isBusy}
          onPress={() => onAct(action, person)}
        />
      ))}
    </View>
  );
}
