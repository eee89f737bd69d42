import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { ClipUpload } from "./ClipUpload";
import { MockUp, MockUpLabel, MockUpText } from "./MockUp";
import type { MediaMotion } from "./media-motion";
import { RiseIn } from "./RiseIn";

const LINES = [
  { delay: 360, label: "Caption", text: "I filmed it twice. This is the one." },
  { delay: 460, label: "Cover", text: "The second look" },
  { delay: 560, label: "Fix", text: "Cut the setup. Start on her look." },
];
const TAGS = ["#secondtake", "#filmtok", "#reeltips"];

/** A clip uploads, and a post is put together under it. */
export function CreatorIntro(motion: MediaMotion) {
  return (
    <MockUp label="A local clip uploads, then hooks, a caption, a cover line, a fix, and trending hashtags.">
      <RiseIn {...motion} delay={40} style={styles.upload}>
        <ClipUpload {...motion} />
      </RiseIn>
      <RiseIn {...motion} delay={160} style={styles.hook}>
        <MockUpLabel label="Hooks" />
        <MockUpText text="Don't post the first take." style={styles.title} />
      </RiseIn>
      <RiseIn {...motion} delay={260} style={styles.underHook}>
        <MockUpText text="The second look is the post." style={styles.quiet} />
      </RiseIn>
      {LINES.map(({ delay, label, text }) => (
        <RiseIn key={label} {...motion} delay={delay} style={styles.line}>
          <MockUpLabel label={label} />
          <MockUpText text={text} />
        </RiseIn>
      ))}
      <RiseIn {...motion} delay={660} style={styles.line}>
        <MockUpLabel label="Trending" />
        <View style={styles.tags}>
          {TAGS.map((tag) => (
            <View key={tag} style={styles.tag}>
              <MockUpText text={tag} style={styles.tagText} />
            </View>
          ))}
        </View>
      </RiseIn>
    </MockUp>
  );
}

const hairline = { borderTopWidth: 1, borderTopColor: homeOnGlow.line } as const;

const styles = StyleSheet.create({
  upload: { paddingBottom: 8 },
  hook: { paddingTop: 5, ...hairline },
  title: { fontSize: 19, lineHeight: 23 },
  underHook: { paddingBottom: 5 },
  quiet: { color: homeOnGlow.muted },
  line: { paddingVertical: 5, ...hairline },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: 6, marginTop: 4 },
  tag: {
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: homeOnGlow.chipLine,
    borderRadius: 999,
    backgroundColor: homeOnGlow.chip,
  },
  tagText: { fontSize: 13, lineHeight: 17 },
});
