import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow";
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
  // On a plate of its own: the glow is too bright in its middle to read on.
  message: {
    ...writerLook.label,
    alignSelf: "flex-start",
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    backgroundColor: homeOnGlow.plate,
  },
  wide: { alignSelf: "stretch" },
});
