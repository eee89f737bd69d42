/*
 * Shows in quotes how the user sounds, with a button to edit it. The caller supplies the voice,
 * fallback included, so there is no empty state here.
 */
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";

/**
 * The quote marks and the voice are separate children of one Text; the dashboard test joins them
 * to read the line, so a change to this markup reaches it too.
 */
export const ToneCard = ({ voice, onEdit }: { voice: string; onEdit: () => void }) => (
  <View style={glowLook.card}>
    <View style={styles.head}>
      <Text style={[glowText.caption, glowText.capitals]}>TONE MATRIX</Text>
      <GlowButton
        label="Edit"
        aria-label="Edit tone matrix"
        iconAfter={icons.chevron}
        pressScale={0.95}
        onPress={onEdit}
      />
    </View>
    <Text style={styles.voice}>“{voice}”</Text>
  </View>
);

const styles = StyleSheet.create({
  head: { ...glowLook.row, justifyContent: "space-between" },
  voice: { ...glowText.line, ...italicFace(), fontSize: 19, lineHeight: 26 },
});
