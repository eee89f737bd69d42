import { StyleSheet, View } from "react-native";
import { GlowFrame } from "../../../ui/glow/GlowFrame";
import { StageHeader } from "../../core/look/StageHeader";
import { DsButton } from "../../core/stage-kit/DsButton";
import { StageBlank } from "../StageBlank";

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
      <StageBlank tone="failed" mark="failed" title="Zones did not open" cue={error} />
    </View>
    <View style={styles.foot}>
      <DsButton label="Try again" onPress={onTryAgain} />
    </View>
  </GlowFrame>
);

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: "center", padding: 20 },
  foot: { paddingHorizontal: 20, paddingBottom: 20 },
});
