/*
 * Draws one card of fixed width: its picture, then title, detail, a badge and a line for the link.
 * The words come from `cardDetails`, and `CardFrame` makes the whole card pressable when it has a
 * link.
 */
import { StyleSheet, View } from "react-native";
import { homeGlowCardFace } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import { isWebAddress } from "../../words/web-address";
import type { ReplyCard } from "../types";
import { CardFrame } from "./CardFrame";
import { cardDetails } from "./card-details";
import { linkLabel } from "./link-label";
import { ThumbSlot } from "./ThumbSlot";

/** One of several things that stand side by side. */
export function InfoCard({ card }: { card: ReplyCard }) {
  const { title, url = "" } = card;
  const lines = useLines();
  const { detail, fact, date } = cardDetails(card);
  // There is room for one badge, and the fact goes first: with "₹499" and "5 May" the card shows
  // "₹499", and the date only without a fact.
  const aside = fact || date;
  // Empty parts are left out whole, so that they leave no gap. A web address reads "Open link",
  // while an in-app link is named by `linkLabel`.
  return (
    <CardFrame card={card} style={styles.card}>
      <ThumbSlot card={card} frame="card" />
      <View style={styles.words}>
        <Text numberOfLines={lines(2)} style={styles.title}>
          {title}
        </Text>
        {detail !== "" && (
          <Text numberOfLines={3} style={glowText.caption}>
            {detail}
          </Text>
        )}
        {aside !== "" && (
          <View style={styles.fact}>
            <Text style={styles.factText}>{aside}</Text>
          </View>
        )}
        {url !== "" && (
          <Text numberOfLines={1} style={isWebAddress(url) ? styles.link : glowText.caption}>
            {isWebAddress(url) ? "Open link" : linkLabel(url)}
          </Text>
        )}
      </View>
    </CardFrame>
  );
}

/**
 * The fixed width lets cards with long and short words line up side by side.
 */
const styles = StyleSheet.create({
  card: { ...homeGlowCardFace, width: 176, borderRadius: 20 },
  words: { gap: 6, padding: 12 },
  title: { ...glowText.line, ...homeUiFace() },
  fact: { ...glowLook.badge, alignSelf: "flex-start", paddingVertical: 4 },
  factText: { ...glowText.label, fontSize: 13 },
  link: { ...glowText.label, textDecorationLine: "underline" },
});
