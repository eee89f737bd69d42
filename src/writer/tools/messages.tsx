import { StyleSheet } from "react-native";
import { Text } from "../../ui/text";
import { writerLook } from "../writer-look";
import { ToolButton } from "./ToolButton";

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
    <ToolButton onPress={onPress} style={[writerLook.pill, writerLook.bright, styles.wide]}>
      <Text style={[writerLook.label, writerLook.onBright]}>{label}</Text>
    </ToolButton>
  );
}

const styles = StyleSheet.create({
  message: { ...writerLook.label, ...writerLook.plate },
  wide: { alignSelf: "stretch" },
});
