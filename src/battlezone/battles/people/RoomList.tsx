import { ScrollView, StyleSheet } from "react-native";
import type { PrivateZone } from "../../core/clients/zones-client";
import { FaceGrid } from "../../core/people/FaceGrid";
import { peopleByRole } from "../../core/people/people-by-role";
import { useShownPeople } from "../../core/people/use-shown-people";
import type { RoleGrants } from "../role-grants";
import { RoomPersonCard } from "./RoomPersonCard";

interface RoomListProps {
  zone: PrivateZone;
  /** Something is being changed. */
  isBusy: boolean;
  isYourMicOn: boolean;
  canSwitchMic: boolean;
  /** Whose microphones are on, by their names in the live video room. */
  openMics: ReadonlySet<string>;
  onYourMic: () => void;
  onGrant: RoleGrants["grant"];
}

/** The faces of a private zone, with their microphones. Hosts can make others hosts or speakers. */
export function RoomList(props: RoomListProps) {
  const { zone, isBusy, isYourMicOn, canSwitchMic, openMics, onYourMic, onGrant } = props;
  const people = peopleByRole(zone.people);
  const { shown, follow } = useShownPeople(people.map(({ user_id }) => user_id));
  return (
    <ScrollView
      nestedScrollEnabled
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => follow(nativeEvent)}
      style={styles.list}
    >
      <FaceGrid people={people.slice(0, shown)}>
        {(person) => (
          <RoomPersonCard
            person={person}
            isHost={zone.you_are_host}
            isMicOn={(person.is_you && isYourMicOn) || openMics.has(person.identity)}
            onYourMic={canSwitchMic ? onYourMic : undefined}
            {...{ isBusy, onGrant }}
          />
        )}
      </FaceGrid>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: 420 },
});
