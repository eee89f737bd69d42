import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { isolated } from "../../../words/isolated";
import type { ChatLine } from "../clients/chat-lines";

/** Who said something, and as much of it as fits beside the name. */
export const LineWords = ({ line }: { line: ChatLine }) => (
  <Text numberOfLines={1} style={styles.words}>
    <Text style={glowText.label}>{isolated(line.display_name)}</Text>
    {`  ${isolated(line.text.replace(/\s+/g, " "))}`}
  </Text>
);

const styles = StyleSheet.create({
  words: { flexShrink: 1, color: homeOnGlow.ink, fontSize: 14, lineHeight: 20 },
});
