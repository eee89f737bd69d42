import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { MockUp, MockUpText } from "./MockUp";
import type { MediaMotion } from "./media-motion";
import { RiseIn } from "./RiseIn";

const CHAT = [
  { delay: 40, text: "you around later?" },
  { delay: 140, text: "you free tonight?" },
];
/** The first is the one to send. */
const REPLIES = [
  { delay: 260, text: "yeah, where?" },
  { delay: 360, text: "after 8 works" },
  { delay: 460, text: "you pick" },
];

/** A chat, and what one could answer. */
export function SuggestIntro(motion: MediaMotion) {
  return (
    <MockUp label="A chat is open, then three replies, and the one to send.">
      {CHAT.map(({ delay, text }) => (
        <RiseIn key={text} {...motion} delay={delay} style={styles.bubble}>
          <MockUpText text={text} style={styles.text} />
        </RiseIn>
      ))}
      {REPLIES.map(({ delay, text }, i) => (
        <RiseIn
          key={text}
          {...motion}
          delay={delay}
          style={[styles.reply, i === 0 && styles.firstReply]}
        >
          <MockUpText text={text} style={[styles.text, i === 0 && styles.firstText]} />
        </RiseIn>
      ))}
    </MockUp>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 18, lineHeight: 24 },
  bubble: {
    alignSelf: "flex-start",
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 22,
    borderBottomStartRadius: 6,
    backgroundColor: homeOnGlow.line,
  },
  reply: {
    alignSelf: "flex-end",
    marginTop: 8,
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: homeOnGlow.chipLine,
    borderRadius: 999,
  },
  firstReply: { marginTop: 20, borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.ink },
  firstText: { color: homeOnGlow.plate },
});
