import type { ZonePerson } from "../../core/clients/zones-client";
import { FaceGrid } from "../../core/people/FaceGrid";
import { PersonCard } from "../../core/people/PersonCard";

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
      <PersonCard
        person={person}
        pictureUrl={person.avatar_url}
        mic={{
          isOpen: person.is_you && isMicOn,
          label: `Turn your mic ${isMicOn ? "off" : "on"}`,
          onPress: person.is_you ? onMic : undefined,
        }}
      />
    )}
  </FaceGrid>
);
