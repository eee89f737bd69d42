import { useMemo } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useSteady } from "../../../platform/steady";
import { PageNote } from "../../../ui/glow/PageNote";
import { useHardwareBack } from "../../../ui/hardware-back";
import { useRowsMoved } from "../../../ui/rows-moved";
import type { Battle } from "../../core/clients/battles-client";
import { StageBlank } from "../../core/look/StageBlank";
import { StageHeader } from "../../core/look/StageHeader";
import { hereLabel } from "../../core/look/zone-words";
import { peopleByRole } from "../../core/people/people-by-role";
import type { RoleGrants } from "../role-grants";
import { RoomPersonRow } from "./RoomPersonRow";

interface BattleHereScreenProps {
  battle: Battle;
  grants: RoleGrants;
  onClose: () => void;
}

/** Who is in a fight's room, over the whole stage. Hosts can make others hosts or speakers. */
export function BattleHereScreen({ battle, grants, onClose }: BattleHereScreenProps) {
  useHardwareBack(onClose);
  const people = useMemo(() => peopleByRole(battle.people), [battle.people]);
  const isResting = useRowsMoved(people.map(({ user_id }) => user_id));
  const row = {
    isHost: battle.you_are_host,
    isBusy: grants.busyKey !== "",
    ...useSteady({ onGrant: grants.grant }),
  };
  return (
    <View style={styles.page}>
      <StageHeader
        title="Here"
        meta={hereLabel(people.length)}
        backLabel="Close"
        onBack={onClose}
      />
      <FlatList
        data={people}
        keyExtractor={(person) => person.user_id}
        renderItem={({ item }) => <RoomPersonRow {...row} {...item} />}
        ListEmptyComponent={
          <StageBlank
            mark="quiet"
            title="Nobody is in here"
            cue="People who join this fight show up here."
          />
        }
        contentContainerStyle={[styles.content, isResting && styles.resting]}
      />
      <PageNote error={grants.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  resting: { pointerEvents: "none" },
});
