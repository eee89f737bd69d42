import { StyleSheet, View } from "react-native";
import { personByUser } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import type { ChatLine } from "../../core/clients/chat-lines";
import { openRoles } from "../people/open-roles";
import { RoleButtons } from "../people/RoleButtons";
import type { RoleGrants } from "../role-grants";

interface LineRolesProps {
  line: ChatLine;
  battle: Battle;
  grants: RoleGrants;
}

/** Below what somebody said: hosts can make them a host or a speaker. */
export function LineRoles({ line, battle, grants }: LineRolesProps) {
  const person = personByUser(battle, line.user_id);
  const roles = person ? openRoles(battle.you_are_host, person) : [];
  if (!person || roles.length === 0) return null;
  return (
    <View style={styles.row}>
      <RoleButtons {...{ person, roles }} isBusy={grants.busyKey !== ""} onGrant={grants.grant} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", gap: 8, marginTop: 4 } });
