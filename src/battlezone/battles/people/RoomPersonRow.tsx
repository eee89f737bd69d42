import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { restOfRow } from "../../../ui/use-beginning";
import type { BattlePerson } from "../../core/clients/battles-client";
import { roleLabel } from "../../core/look/zone-words";
import { Face } from "../../core/people/Face";
import { NameLine } from "../../core/people/NameLine";
import { personName } from "../../core/people/person-name";
import type { RoleGrants } from "../role-grants";
import { openRoles } from "./open-roles";
import { RoleButtons } from "./RoleButtons";

interface RoomPersonRowProps extends BattlePerson {
  /** The user can give roles. */
  isHost: boolean;
  isBusy: boolean;
  onGrant: RoleGrants["grant"];
}

/** Takes the person member by member: each answer brings a new record, mostly of the same people. */
export const RoomPersonRow = memo(function RoomPersonRow(props: RoomPersonRowProps) {
  const { isHost, isBusy, onGrant, ...person } = props;
  const name = personName(person);
  const role = roleLabel(person, "Listening");
  const roles = openRoles(isHost, person);
  return (
    <View style={styles.row}>
      <Face name={name} />
      <View accessible aria-label={`${name}, ${role}`} style={styles.words}>
        <NameLine name={name} isYou={person.is_you} style={glowText.label} />
        <Text numberOfLines={1} style={glowText.caption}>
          {role}
        </Text>
      </View>
      {roles.length > 0 && (
        <View style={styles.buttons}>
          <RoleButtons {...{ person, roles, isBusy, onGrant }} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    ...glowLook.wrap,
    gap: 10,
    marginBottom: 8,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    backgroundColor: homeOnGlow.plate,
  },
  words: { ...restOfRow, flexBasis: 72 },
  // Speaker first: whoever has just become one keeps "Host" where it was.
  buttons: { flexDirection: "row-reverse", gap: 6 },
});
