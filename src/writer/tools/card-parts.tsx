/*
 * Holds the pieces that the result cards share: a head with icon and title, the words for an empty
 * card, and a foot set off by a line. They keep no state, and the cards pass their own buttons in
 * as children.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { ResultText } from "./ResultText";

interface CardHeadProps {
  icon: string;
  title: string;
  children?: ReactNode;
}

export function CardHead({ icon, title, children }: CardHeadProps) {
  return (
    <View style={glowLook.row}>
      <LineIcon path={icon} size={16} color={homeOnGlow.muted} />
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  );
}

/** What a card says while it has nothing of the user's to show. */
export function Awaiting({ quote, lede }: { quote: string; lede: string }) {
  // The quote goes through ResultText, so the ref from ResultPlace has a text to point to even
  // before there is a result.
  return (
    <>
      <ResultText text={quote} />
      <Text style={glowText.lede}>{lede}</Text>
    </>
  );
}

export const Speed = () => <Text style={styles.speed}>⚡ 0.2s on-device inference • zero lag</Text>;

interface CardFootProps {
  dot?: string;
  children: ReactNode;
}

export function CardFoot({ dot = homeOnGlow.ink, children }: CardFootProps) {
  return (
    <View style={styles.foot}>
      <Dot color={dot} />
      {children}
    </View>
  );
}

/**
 * The flex of 1 in title and speed takes up the free width and so pushes what follows to the far
 * end.
 */
const styles = StyleSheet.create({
  title: { ...glowText.caption, ...glowText.capitals, flex: 1 },
  speed: { ...glowText.caption, flex: 1 },
  foot: { ...glowLook.row, paddingTop: 12, borderTopWidth: 1, borderColor: homeOnGlow.line },
});
