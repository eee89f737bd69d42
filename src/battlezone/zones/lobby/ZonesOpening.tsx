import { StyleSheet } from "react-native";
import { DsLoadingWheel } from "../../../ui/ds/DsLoadingWheel";
import { GlowFrame } from "../../../ui/glow/GlowFrame";
import { StageHeader } from "../../core/look/StageHeader";

/** Shows until it is known what there is to see. */
export const ZonesOpening = ({ onClose }: { onClose: () => void }) => (
  <GlowFrame
    header={<StageHeader title="Private zone" meta="Opening" onBack={onClose} />}
    onBack={onClose}
  >
    <DsLoadingWheel onGlow label="Opening zones" style={styles.wheel} />
  </GlowFrame>
);

const styles = StyleSheet.create({ wheel: { flex: 1 } });
