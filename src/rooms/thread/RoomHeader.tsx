import { memo } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { PulseDot } from "../../ui/PulseDot";
import { Text } from "../../ui/text";
import type { RoomViewProps } from "./room-view.types";

interface RoomHeaderProps
  extends Pick<RoomViewProps, "title" | "onBack" | "onOpenDetails" | "onOpenZone"> {
  subtitle: string;
}

export const RoomHeader = memo(function RoomHeader(props: RoomHeaderProps) {
  // Above the keyboard the thread needs the room.
  const isTyping = useStore(keyboardHeight) > 0;
  const hasLargeLetters = useWindowDimensions().fontScale > 1.15;
  return (
    <GlowHeader
      title={props.title}
      mark={<PulseDot color={homeLook.coral} />}
      subtitle={
        props.subtitle && (
          <Text numberOfLines={1} style={styles.subtitle}>
            {props.subtitle}
          </Text>
        )
      }
      details={{ label: "Room details", onPress: props.onOpenDetails }}
      backLabel="Go back"
      onBack={props.onBack}
    >
      {!isTyping && (
        <GlowButton
          label="New private zone"
          aria-label="Create a private zone"
          onPress={() => props.onOpenZone()}
          style={!hasLargeLetters && styles.newZone}
        />
      )}
    </GlowHeader>
  );
});

const styles = StyleSheet.create({
  subtitle: { ...glowText.caption, ...italicFace(), color: homeOnGlow.ink },
  // Beside a room's name there is little room. In large text it goes below.
  newZone: { maxWidth: 104, paddingHorizontal: 8 },
});
