import { StyleSheet, View } from "react-native";
import { GlowButton } from "../ui/glow/GlowButton";
import { glowLook, glowText } from "../ui/glow/glow-look";
import { PageTitle } from "../ui/PageTitle";
import { Text } from "../ui/text";

interface PlainPageProps {
  title: string;
  text: string;
  /** Says where the way on leads, where there is one. */
  label: string;
  onPress: (() => void) | null;
}

/** Stands where a screen can't, and says why. */
export function PlainPage({ title, text, label, onPress }: PlainPageProps) {
  return (
    <View style={styles.page}>
      <View style={glowLook.card}>
        <PageTitle style={glowText.headline}>{title}</PageTitle>
        <Text style={glowText.lede}>{text}</Text>
        {onPress && <GlowButton large tone="bright" label={label} onPress={onPress} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: "center", padding: 16 } });
