import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { useRowPause } from "../../../ui/press-pause";
import { personByUser } from "../../core/battle-copy";
import { LineWords } from "../../core/chat/LineWords";
import type { Battle } from "../../core/clients/battles-client";
import type { ChatLine } from "../../core/clients/chat-lines";
import { openRoles } from "../people/open-roles";
import type { RoleGrants } from "../role-grants";
import { LineRoles } from "./LineRoles";

const SHOWN = 4;

interface LatestLinesProps {
  lines: readonly ChatLine[];
  battle: Battle;
  grants: RoleGrants;
}

/** The last words of a fight's chat. Hosts can make who said them a host or a speaker. */
export function LatestLines({ lines, battle, grants }: LatestLinesProps) {
  const latest = lines.slice(-SHOWN).map((line) => {
    const person = personByUser(battle, line.user_id);
    return { line, roles: person ? openRoles(battle.you_are_host, person) : [] };
  });
  // They stand at the foot of the stage, so each new line moves the others up.
  const isResting = useRowPause(
    latest.map(({ line, roles }, place) => `${latest.length - place} ${line.id} ${roles.join()}`),
  );
  return latest.map(({ line }) => (
    <View key={line.id} style={styles.said}>
      <View style={styles.bubble}>
        <LineWords line={line} />
      </View>
      <LineRoles {...{ line, battle, grants, isResting }} />
    </View>
  ));
}

const styles = StyleSheet.create({
  said: { alignItems: "flex-start" },
  bubble: {
    maxWidth: "100%",
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: homeOnGlow.plate,
  },
});
