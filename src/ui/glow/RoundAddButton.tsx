import { StyleSheet } from "react-native";
import { CalmButton } from "../CalmButton";
import { icons } from "../icons";
import { LineIcon } from "../LineIcon";
import { disc } from "../look/disc";
import { homeGlowCardShadow } from "../look/shadows";
import { homeOnGlow } from "./glow";

interface RoundAddButtonProps {
  label: string;
  onPress: () => void;
}

/** Adds to the list of a page, and floats over its lower corner. */
export const RoundAddButton = ({ label, onPress }: RoundAddButtonProps) => (
  <CalmButton aria-label={label} pressScale={0.95} onPress={onPress} style={styles.button}>
    <LineIcon path={icons.plus} size={26} color={homeOnGlow.plate} />
  </CalmButton>
);

const SIZE = 56;
const GAP = 20;

/** What a list leaves free below its end for the button. */
export const ROUND_ADD_ROOM = SIZE + 2 * GAP;

/** What the buttons above a list leave free at their end, or this one would be pressed in their place. */
export const BESIDE_ROUND_ADD = SIZE + 8;

const styles = StyleSheet.create({
  button: {
    position: "absolute",
    right: GAP,
    bottom: GAP,
    ...disc(SIZE),
    backgroundColor: homeOnGlow.ink,
    ...homeGlowCardShadow,
  },
});
