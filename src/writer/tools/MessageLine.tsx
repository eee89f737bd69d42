import { StyleSheet } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { NewsText } from "../../ui/NewsText";

/** One line on how a send went, or on what is missing for it. */
export function MessageLine({ children }: { children: string }) {
  return (
    <NewsText role="alert" style={styles.message}>
      {children}
    </NewsText>
  );
}

const styles = StyleSheet.create({ message: { ...glowText.label, ...glowLook.plate } });
