import { StyleSheet } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";
import type { BattlePerson } from "../../core/clients/battles-client";
import { personName } from "../../core/people/person-name";
import type { RoleGrants, RoleKind } from "../role-grants";

const LABELS: Record<RoleKind, string> = { host: "Host", speaker: "Speaker" };

interface RoleButtonsProps {
  person: BattlePerson;
  /** What the person can be made. */
  roles: readonly RoleKind[];
  /** Somebody is being given a role. */
  isBusy: boolean;
  /** Another stood in this place a moment ago: a press may be meant for them, and no role is ever taken back. */
  isResting: boolean;
  onGrant: RoleGrants["grant"];
}

export const RoleButtons = ({ person, roles, isBusy, isResting, onGrant }: RoleButtonsProps) =>
  roles.map((kind) => (
    <GlowButton
      key={kind}
      label={LABELS[kind]}
      aria-label={`Make ${personName(person)} a ${kind}`}
      // A "false" would hide the other state, which doesn't show in the look.
      disabled={isBusy || undefined}
      aria-disabled={isBusy || isResting}
      onPress={isResting ? undefined : () => onGrant(kind, person)}
      style={styles.button}
    />
  ));

// Two of them stand beside a name.
const styles = StyleSheet.create({ button: { paddingHorizontal: 10 } });
