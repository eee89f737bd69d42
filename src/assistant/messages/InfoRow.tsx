/*
 * Draws one thing as a row: picture, words, and at the end a date badge, a short fact or both. It
 * takes its words from `cardDetails` and leaves pressing to `CardFrame`. When the end has no room
 * beside the words, it wraps below them.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { homeGlowCardFace } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { isWebAddress } from "../../words/web-address";
import type { ReplyCard } from "../types";
import { CardFrame } from "./CardFrame";
import { cardDetails } from "./card-details";
import { linkLabel } from "./link-label";
import { ThumbSlot } from "./ThumbSlot";

/** One of several things that stand below each other. */
export function InfoRow({ card }: { card: ReplyCard }) {
  const { title, url = "" } = card;
  const beginning = useBeginning(120);
  // The limit grows with the user's text size but never shrinks below its base: a scale of 1.5
  // gives 162, and 0.85 still gives 108.
  const maxWidth = WIDEST_FACT * Math.max(1, useWindowDimensions().fontScale);
  const { detail, fact, date } = cardDetails(card);
  const isOnWeb = isWebAddress(url);
  // Date and fact have places of their own here, so both can show. The name of an in-app link
  // fills in only when there is neither; a web address is told below the words instead.
  const aside = fact || (!date && url && !isOnWeb ? linkLabel(url) : "");
  return (
    <CardFrame card={card} style={styles.row}>
      <ThumbSlot card={card} frame="row" />
      <View style={[beginning, styles.words]}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {detail !== "" && (
          <Text numberOfLines={2} style={glowText.caption}>
            {detail}
          </Text>
        )}
        {isOnWeb && <Text style={styles.link}>Open link</Text>}
      </View>
      {date !== "" && (
        <View style={[glowLook.badge, styles.aside]}>
          <Text numberOfLines={1} style={glowText.caption}>
            {date}
          </Text>
        </View>
      )}
      {aside !== "" && (
        <Text numberOfLines={2} style={[styles.fact, styles.aside, { maxWidth }]}>
          {aside}
        </Text>
      )}
    </CardFrame>
  );
}

/**
 * Widest a fact may be at normal text size. It is read while a row renders, when the module has
 * long been set up, so it may stand below its use.
 */
const WIDEST_FACT = 108;

const styles = StyleSheet.create({
  // What stands at the end goes below the words when those would have no room left.
  row: {
    ...homeGlowCardFace,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: 10,
    rowGap: 6,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 20,
  },
  words: { gap: 2 },
  title: { ...glowText.line, ...homeUiFace() },
  link: { ...glowText.label, textDecorationLine: "underline" },
  aside: { marginStart: "auto" },
  fact: { ...glowText.label, flexShrink: 1, textAlign: "right" },
});
