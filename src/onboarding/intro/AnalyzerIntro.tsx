import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { MockUp, MockUpLabel, MockUpText } from "./MockUp";
import type { MediaMotion } from "./media-motion";
import { RiseIn } from "./RiseIn";

const ROWS = [
  { delay: 40, label: "Hook", word: "Lands" },
  { delay: 140, label: "Pace", word: "A bit slow" },
  { delay: 240, label: "Ask", word: "Clear" },
  { delay: 340, label: "Works", word: "The ask is already there." },
  { delay: 440, label: "Fix", word: "Slow the middle." },
];

/** What a clip does well, what it doesn't, and the one thing to mend. */
export function AnalyzerIntro(motion: MediaMotion) {
  return (
    <MockUp label="A clip is read, then the hook, the pace, the ask, what works, and the one fix.">
      {ROWS.map(({ delay, label, word }) => (
        <RiseIn key={label} {...motion} delay={delay} style={styles.row}>
          <MockUpLabel label={label} />
          <MockUpText text={word} style={styles.word} />
        </RiseIn>
      ))}
    </MockUp>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 8, borderBottomWidth: 1, borderBottomColor: homeOnGlow.line },
  word: { fontSize: 21, lineHeight: 28 },
});
