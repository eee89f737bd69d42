/*
 * Draws the chat above the keyboard: a date chip, then a bubble for each entry of
 * KEYBOARD_DEMO.messages, in the order of that list. An entry's side decides where its bubble
 * stands, how it is coloured and whether ticks follow the time.
 */
import { StyleSheet, View } from "react-native";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { LineIcon } from "../../ui/LineIcon";
import { geometry } from "../../ui/look/metrics";
import { KEYBOARD_DEMO } from "./keyboard-demo";
import { keyboardBubbleShadow } from "./keyboard-look";
import { PictureText } from "./PictureText";
import { pictureIcons } from "./picture-icons";

/**
 * Read once when the module loads, not on each render.
 */
const { ink, muted } = homeOnGlow;

/**
 * The time is the React key, so two messages can't share one; the demo has 9:38, 9:39 and 9:40.
 */
export function PictureChat() {
  return (
    <View style={styles.thread}>
      <View style={styles.date}>
        <PictureText text={KEYBOARD_DEMO.date} size={10} color={muted} />
      </View>
      {KEYBOARD_DEMO.messages.map(({ side, text, time }) => (
        <View key={time} style={[styles.bubble, styles[side]]}>
          <PictureText text={text} size={14} color={ink} weight="400" />
          <View style={styles.time}>
            <PictureText text={time} size={10} color={muted} weight="400" />
            {side === "out" && <LineIcon path={pictureIcons.ticks} size={13} color={muted} />}
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The names in and out must stay equal to the side values of the messages, which look them up.
 * They come after bubble in the style list, so their 4 replaces its radius of 18 at one lower
 * corner: the start for in, the end for out.
 */
const styles = StyleSheet.create({
  thread: { gap: 8, padding: 12 },
  date: {
    alignSelf: "center",
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: geometry.chipRadius,
    backgroundColor: homeOnGlow.chip,
  },
  bubble: {
    paddingHorizontal: 12,
    paddingTop: 8,
    paddingBottom: 6,
    borderRadius: 18,
    ...keyboardBubbleShadow,
  },
  in: {
    alignSelf: "flex-start",
    maxWidth: "82%",
    borderBottomStartRadius: 4,
    backgroundColor: homeGlowCardPlate,
  },
  out: {
    alignSelf: "flex-end",
    maxWidth: "80%",
    borderBottomEndRadius: 4,
    backgroundColor: homeOnGlow.chip,
  },
  time: { flexDirection: "row", alignSelf: "flex-end", alignItems: "center", gap: 3 },
});
