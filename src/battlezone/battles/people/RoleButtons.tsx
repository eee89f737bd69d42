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
  onGrant: RoleGrants["grant"];
}

export const RoleButtons = ({ person, roles, isBusy, onGrant }: RoleButtonsProps) =>
  roles.map((kind) => (
    <GlowButton
      key={kind}
      label={LABELS[kind]}
      aria-label={`Make ${personName(person)} a ${kind}`}
      disabled={isBusy}
      onPress={() => onGrant(kind, person)}
      style={styles.button}
    />
  ));

// Two of them stand beside a name.
const styles = StyleSheet.create({ button: { paddingHorizontal: 10 } });
