import { StyleSheet } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { NewsText } from "../../ui/NewsText";

/** What failed last; without words there is nothing. */
export const ContactError = ({ error }: { error: string }) => (
  <NewsText role="alert" style={styles.error}>
    {error}
  </NewsText>
);

const styles = StyleSheet.create({
  error: { ...glowText.line, ...glowLook.plate, color: homeLook.coral },
});
