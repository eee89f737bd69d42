import { StyleSheet } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { writerLook } from "../../ui/glow/glow-look";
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

interface StoreButtonProps {
  label: string;
  onPress: () => void;
}

export function StoreButton({ label, onPress }: StoreButtonProps) {
  return (
    <CalmButton onPress={onPress} style={[writerLook.pill, writerLook.bright, styles.wide]}>
      <Text style={[writerLook.label, writerLook.onBright]}>{label}</Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  message: { ...writerLook.label, ...writerLook.plate },
  wide: { alignSelf: "stretch" },
});
