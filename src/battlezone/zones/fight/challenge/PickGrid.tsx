/*
 * Shows people as a grid of cards that can be pressed to choose whom to challenge. The choice
 * belongs to the parent: a press only reports the user id, and the card looks picked once pickedId
 * comes back with it. The caller must leave out the user, as nobody is filtered here.
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../../../ui/CalmButton";
import { homeOnGlow } from "../../../../ui/glow/glow";
import type { ZonePerson } from "../../../core/clients/zones-client";
import { FaceGrid } from "../../../core/people/FaceGrid";
import { PersonCard } from "../../../core/people/PersonCard";
import { personName } from "../../../core/people/person-name";

interface PickGridProps {
  people: readonly ZonePerson[];
  /** Whose microphones are open, by their names in the live room. */
  openMics: ReadonlySet<string>;
  pickedId: string | null;
  /**
   * Locks and dims the whole grid, the picked card included, which keeps its mark.
   */
  disabled: boolean;
  onPick: (userId: string) => void;
}

/** Somebody of a zone to be challenged. */
export const PickGrid = ({ people, openMics, pickedId, disabled, onPick }: PickGridProps) => (
  <FaceGrid people={people}>
    {(person) => {
      const name = personName(person);
      // With pickedId null no card matches. The same flag sets the spoken label, the selected
      // state and the look, so they can't disagree.
      const isPicked = person.user_id === pickedId;
      return (
        <CalmButton
          aria-label={isPicked ? `${name} picked` : `Pick ${name}`}
          aria-selected={isPicked}
          disabled={disabled}
          pressScale={0.98}
          onPress={() => onPick(person.user_id)}
          style={[styles.person, isPicked && styles.picked, disabled && styles.resting]}
        >
          {/* Said by the button. */}
          <View aria-hidden>
            <PersonCard
              person={person}
              pictureUrl={person.avatar_url}
              mic={{ isOpen: openMics.has(person.identity), label: "" }}
            />
          </View>
        </CalmButton>
      );
    }}
  </FaceGrid>
);

/**
 * Each card has a border from the start, though a transparent one. Picking changes only colours,
 * so the cards don't shift by the border's width.
 */
const styles = StyleSheet.create({
  person: {
    marginHorizontal: 2,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: "transparent",
  },
  picked: { borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.chip },
  resting: { opacity: 0.45 },
});
