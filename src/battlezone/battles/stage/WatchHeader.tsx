import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { RoomMark } from "../../core/look/RoomMark";

interface WatchHeaderProps {
  title: string;
  /** Under the title: what is fought with. */
  section?: string;
  isLive?: boolean;
  onBack: () => void;
}

/** The top of a fight that is only watched. */
export const WatchHeader = ({ title, section, isLive, onBack }: WatchHeaderProps) => (
  <GlowHeader title={title} subtitle={section} onBack={onBack}>
    {isLive && <RoomMark label="Live" tone="live" />}
  </GlowHeader>
);
