import { StyleSheet } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { openPosted } from "./WebLink";

/** A posted address on a line of its own. */
export const LinkRow = ({ url }: { url: string }) => (
  <CalmButton
    role="link"
    aria-label={url}
    pressScale={0.98}
    onPress={() => openPosted(url)}
    style={styles.row}
  >
    <Text style={styles.words}>{url}</Text>
  </CalmButton>
);

const styles = StyleSheet.create({
  row: { justifyContent: "center", minHeight: 44 },
  words: { ...glowText.line, textDecorationLine: "underline" },
});
