import { StyleSheet, View } from "react-native";
import { glowLook } from "../../../ui/glow/glow-look";
import { NewsView } from "../../../ui/NewsView";
import { DsText } from "../stage-kit/DsText";
import { RoomMark } from "./RoomMark";

interface StageBlankProps {
  /** How things stand, in a word. */
  mark: string;
  /** A failure is read out when it shows. */
  tone?: "failed" | "quiet";
  title: string;
  cue: string;
}

/** Stands where there is nobody and nothing to see, and says how that is. */
export const StageBlank = ({ mark, tone = "quiet", title, cue }: StageBlankProps) => (
  <NewsView news={tone === "failed" ? `${title}. ${cue}` : ""} style={styles.blank}>
    <View>
      <RoomMark label={mark} tone={tone} />
    </View>
    <DsText variant="headlineSmall" style={styles.words}>
      {title}
    </DsText>
    <DsText tone="onSurfaceVariant" style={styles.words}>
      {cue}
    </DsText>
  </NewsView>
);

const styles = StyleSheet.create({
  blank: { ...glowLook.card, alignItems: "center", gap: 10, paddingVertical: 24 },
  words: { maxWidth: 320, textAlign: "center" },
});
