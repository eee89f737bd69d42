/*
 * Draws a square button with the pulse mark that calls the handler it is given, and lays a badge
 * over its corner while `count` is above zero. It keeps no state: the count, the disabled flag and
 * the handler come in as props. One and the same test on `count` decides both the badge and the
 * longer spoken label, so the two can't disagree.
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../../../ui/CalmButton";
import { CurrencyMark } from "../../../../ui/CurrencyMark";
import { glowLook, glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { stan } from "../../../core/look/stan";
import { forYouLabel } from "../fight-words";

interface ChallengeMarkProps {
  /** How many have challenged the user. */
  count: number;
  /**
   * Goes to the button itself and also dims it to 0.45 opacity.
   */
  disabled: boolean;
  onPress: () => void;
}

/** Opens the challenges from a plate. */
export const ChallengeMark = ({ count, disabled, onPress }: ChallengeMarkProps) => (
  <CalmButton
    aria-label={count > 0 ? `Challenges, ${forYouLabel(count)}` : "Challenges"}
    disabled={disabled}
    pressScale={0.98}
    onPress={onPress}
    style={[glowLook.chip, styles.mark, disabled && styles.resting]}
  >
    <CurrencyMark id="pulse" size={22} />
    {count > 0 && (
      <View style={styles.badge}>
        <Text allowFontScaling={false} style={styles.count}>
          {count}
        </Text>
      </View>
    )}
  </CalmButton>
);

/**
 * The badge's line height and least width are both 20 with a radius of 10, so a single digit sits
 * in a circle and a longer count stretches it sideways.
 */
const styles = StyleSheet.create({
  mark: {
    alignItems: "center",
    justifyContent: "center",
    width: 48,
    height: 48,
    borderWidth: 1,
    borderRadius: 14,
  },
  resting: { opacity: 0.45 },
  badge: {
    position: "absolute",
    top: -6,
    right: -6,
    alignItems: "center",
    minWidth: 20,
    paddingHorizontal: 5,
    borderRadius: 10,
    backgroundColor: stan.formBad,
  },
  count: { ...glowText.caption, color: stan.page, lineHeight: 20 },
});
