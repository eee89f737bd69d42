import { GlowFrame } from "../../../ui/glow/GlowFrame";
import { StageFailed } from "../../core/look/StageFailed";
import { StageHeader } from "../../core/look/StageHeader";

interface ZonesFailedProps {
  error: string;
  onTryAgain: () => Promise<unknown>;
  onClose: () => void;
}

/** The room's zones couldn't be loaded. */
export const ZonesFailed = ({ error, onTryAgain, onClose }: ZonesFailedProps) => (
  <GlowFrame
    header={<StageHeader title="Private zone" meta="Could not open" onBack={onClose} />}
    onBack={onClose}
  >
    <StageFailed title="Zones did not open" error={error} onTryAgain={onTryAgain} />
  </GlowFrame>
);
