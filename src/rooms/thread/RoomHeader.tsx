import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { PulseDot } from "../../ui/PulseDot";
import { Text } from "../../ui/text";
import type { RoomViewProps } from "./room-view.types";

interface RoomHeaderProps extends Pick<RoomViewProps, "onBack" | "onOpenDetails"> {
  title: string;
  subtitle: string;
}

export const RoomHeader = memo(function RoomHeader(props: RoomHeaderProps) {
  return (
    <GlowHeader
      title={props.title}
      titleEnd={
        <View style={styles.lamp}>
          <PulseDot color={homeLook.coral} />
        </View>
      }
      subtitle={
        props.subtitle && (
          <Text numberOfLines={1} style={styles.subtitle}>
            {props.subtitle}
          </Text>
        )
      }
      details={{ label: "Room details", about: props.subtitle, onPress: props.onOpenDetails }}
      backLabel="Go back"
      onBack={props.onBack}
    />
  );
});

const styles = StyleSheet.create({
  // Phones want to know the size of what stands between words.
  lamp: { width: 6, height: 6, transform: [{ translateY: -5 }] },
  subtitle: { ...glowText.caption, ...italicFace(), color: homeOnGlow.ink },
});
