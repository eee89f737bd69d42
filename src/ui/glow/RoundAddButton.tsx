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

/** Adds to the list of a page, from its header: over the list it would cover buttons of the rows. */
export const RoundAddButton = ({ label, onPress }: RoundAddButtonProps) => (
  <CalmButton
    aria-label={label}
    pressScale={0.95}
    hitSlop={2}
    onPress={onPress}
    style={styles.button}
  >
    <LineIcon path={icons.plus} size={20} color={homeOnGlow.plate} />
  </CalmButton>
);

const styles = StyleSheet.create({
  button: { ...disc(40), backgroundColor: homeOnGlow.ink, ...homeGlowCardShadow },
});
