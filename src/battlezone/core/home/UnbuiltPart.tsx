import { StyleSheet, View } from "react-native";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { GlowButton } from "../../../ui/glow/GlowButton";

interface UnbuiltPartProps {
  name: string;
  /** Left out where something around it leads on. */
  onClose?: () => void;
}

/** Stands where a part of Vazuva Vive will be. */
export const UnbuiltPart = ({ name, onClose }: UnbuiltPartProps) => (
  <View style={styles.part}>
    <EmptyNote title={name} text="This part of the app isn't built yet.">
      {onClose && <GlowButton label="Back" onPress={onClose} />}
    </EmptyNote>
  </View>
);

const styles = StyleSheet.create({ part: { flex: 1, justifyContent: "center", padding: 20 } });
