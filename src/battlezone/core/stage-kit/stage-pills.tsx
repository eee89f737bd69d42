/*
 * Draws small marks made of a dot and a word inside a rounded border. The exported marks differ
 * only in what they hand to the one `Pill`: the word seen, the word spoken, the ink and the look.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Dot } from "../../../ui/Dot";
import { DsText } from "./DsText";
import { stage } from "./stage";

export const LivePill = ({ label = "LIVE" }: { label?: string }) => (
  <Pill label={label} aria-label={label} ink={stage.onAccent} look={styles.live} />
);

/**
 * Its look sets a border colour and no fill, so what lies behind shows through.
 */
export const RecPill = () => (
  <Pill label="REC" aria-label="Recording" ink={stage.rec} look={styles.recording} />
);

interface PillProps {
  label: string;
  "aria-label": string;
  ink: string;
  look: ViewStyle;
}

/**
 * `accessible` joins dot and word into one element, read out as `spoken`.
 */
const Pill = ({ label, "aria-label": spoken, ink, look }: PillProps) => (
  <View accessible aria-label={spoken} style={[styles.pill, look]}>
    <Dot color={ink} />
    <DsText style={[styles.label, { color: ink }]}>{label}</DsText>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignSelf: "flex-start",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 999,
  },
  live: { borderColor: stage.lime, backgroundColor: stage.lime },
  recording: { borderColor: stage.rec },
  label: { fontSize: 11, letterSpacing: 0.6 },
});
