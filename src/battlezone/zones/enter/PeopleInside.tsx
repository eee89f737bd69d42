import { RoomCard } from "../../battles/people/RoomCard";
import { FaceGrid } from "../../core/people/FaceGrid";
import type { ZonePerson } from "../../core/zones-client";

interface PeopleInsideProps {
  people: readonly ZonePerson[];
  /** The user's own microphone, where the server already counts them in. */
  isMicOn: boolean;
  onMic: () => void;
}

/** The faces of those in a zone, as somebody outside sees them. */
export const PeopleInside = ({ people, isMicOn, onMic }: PeopleInsideProps) => (
  <FaceGrid people={people}>
    {(person) => (
      <RoomCard
        person={person}
        isHost={false}
        isMicOn={person.is_you && isMicOn}
        isBusy={false}
        isResting={false}
        onYourMic={onMic}
        onGrant={NOBODY_IS_GRANTED}
      />
    )}
  </FaceGrid>
);

const NOBODY_IS_GRANTED = () => {};
