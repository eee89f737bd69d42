/*
 * Draws one person from the chats as a single button: portrait with a presence dot, name, a line
 * about the chat, and a pill. The thread's tone decides both the dot and, together with the row's
 * index, the words of the pill. The line is worked out from the thread and the current time, so it
 * can change while the hit stays the same.
 */
import { Image, StyleSheet, View } from "react-native";
import { markChatFace } from "../../platform/chat-face";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { PresenceDot } from "../../ui/PresenceDot";
import { portraitOf } from "../../ui/portrait-of";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { useLines } from "../../ui/use-lines";
import { useNow } from "../../ui/use-now";
import { personActionFor, personLine, personStatusFor } from "./person-row";
import type { ChatHit } from "./search-hit";

interface PersonRowViewProps {
  hit: ChatHit;
  /** Where they stand among the people. */
  index: number;
  /**
   * Takes no hit, unlike the rows of the results: the caller has to bind the person itself.
   */
  onPress: () => void;
}

/** Somebody from the captured chats. The pill only tells what a press on the row leads to. */
export function PersonRowView({ hit, index, onPress }: PersonRowViewProps) {
  // The default applies only when the subtitle is undefined. It is seen when `personLine` returns
  // an empty string.
  const { title: name, subtitle = "open chat", thread } = hit;
  const action = personActionFor(index, thread.tone);
  const status = personStatusFor(thread.tone);
  // Compares with the exact word that `personActionFor` returns. If that word changes there, the
  // pill loses its fill, its inverted text colour and its sparkle.
  const isSuggest = action === "Suggest";
  const beginning = useBeginning(120);
  const lines = useLines();
  const now = useNow();
  return (
    <CalmButton
      aria-label={`${name}. ${action}`}
      aria-valuetext={personLine(thread, now)}
      pressScale={0.99}
      onPress={onPress}
      style={styles.row}
    >
      <View>
        <Image {...markChatFace()} source={portraitOf(thread.id)} style={styles.face} />
        {status !== "none" && <PresenceDot color={DOT_COLORS[status]} edge={homeOnGlow.plate} />}
      </View>
      <View style={[beginning, styles.words]}>
        <Text numberOfLines={lines(1)} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={lines(2)} style={styles.line}>
          {personLine(thread, now) || subtitle}
        </Text>
      </View>
      <View style={[styles.action, isSuggest && styles.filled]}>
        <Text style={[glowText.caption, { color: isSuggest ? homeOnGlow.plate : homeOnGlow.ink }]}>
          {isSuggest ? "Suggest ✨" : action}
        </Text>
      </View>
    </CalmButton>
  );
}

/**
 * Has no entry for "none", which is why the dot is left out before this is looked up. A new status
 * needs a colour here.
 */
const DOT_COLORS = { online: homeLook.emerald, away: homeLook.coral };

/**
 * Half of it is the corner radius, 22 for 44, which makes the portrait a circle. Change the size
 * here and it stays round.
 */
const FACE = 44;

const styles = StyleSheet.create({
  // In large text the pill goes below the words.
  row: { ...glowLook.wrap, gap: 12, minHeight: 68, paddingVertical: 12 },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  words: { gap: 2 },
  name: { ...glowText.label, fontSize: 16, lineHeight: 20 },
  line: { ...glowText.lede, ...italicFace(), fontSize: 13, lineHeight: 18 },
  action: { ...glowLook.badge, marginStart: "auto" },
  filled: { backgroundColor: homeOnGlow.ink },
});
