import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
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
  <GlowHeader
    title={title}
    subtitle={
      section && (
        <Text numberOfLines={1} style={glowText.caption}>
          {section}
        </Text>
      )
    }
    onBack={onBack}
  >
    {isLive && <RoomMark label="Live" tone="live" />}
  </GlowHeader>
);
