import { StyleSheet } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

/** One line on how a send went, or on what is missing for it. */
export function MessageLine({ children }: { children: string }) {
  if (!children) return null;
  return (
    <Text role="alert" style={styles.message}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({ message: { ...glowText.label, ...glowLook.plate } });
