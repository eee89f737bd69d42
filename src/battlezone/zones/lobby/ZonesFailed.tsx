import { StyleSheet, View } from "react-native";
import { GlowFrame } from "../../../ui/glow/GlowFrame";
import { StageHeader } from "../../core/look/StageHeader";
import { StatusNote } from "../../core/look/StatusNote";
import { ZonePress } from "../../core/look/ZonePress";

interface ZonesFailedProps {
  error: string;
  onTryAgain: () => void;
  onClose: () => void;
}

/** The room's zones couldn't be loaded. */
export const ZonesFailed = ({ error, onTryAgain, onClose }: ZonesFailedProps) => (
  <GlowFrame
    header={<StageHeader title="Private zone" meta="Could not open" onBack={onClose} />}
    onBack={onClose}
  >
    <View style={styles.content}>
      <StatusNote tone="failed" mark="failed" title="Zones did not open" text={error} />
    </View>
    <View style={styles.foot}>
      <ZonePress isFilled label="Try again" onPress={onTryAgain} />
    </View>
  </GlowFrame>
);

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: "center", padding: 20 },
  foot: { paddingHorizontal: 20, paddingBottom: 20 },
});
