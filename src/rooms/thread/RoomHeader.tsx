import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowHalo, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { BackButton } from "../../ui/HeaderRow";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { PageTitle } from "../../ui/PageTitle";
import { PulseDot } from "../../ui/PulseDot";
import { Text } from "../../ui/text";
import type { RoomViewProps } from "./room-view.types";

interface RoomHeaderProps
  extends Pick<RoomViewProps, "title" | "onBack" | "onOpenDetails" | "onOpenZone"> {
  subtitle: string;
}

export const RoomHeader = memo(function RoomHeader(props: RoomHeaderProps) {
  return (
    <View style={styles.header}>
      <BackButton label="Go back" edge={homeOnGlow.chipLine} onPress={props.onBack} />
      <CalmButton aria-label="Room details" onPress={props.onOpenDetails} style={styles.names}>
        <View style={glowLook.row}>
          <PageTitle numberOfLines={1} style={styles.title}>
            {props.title}
          </PageTitle>
          <PulseDot color={homeLook.coral} />
        </View>
        <Text numberOfLines={1} style={styles.subtitle}>
          {props.subtitle}
        </Text>
      </CalmButton>
      <GlowButton
        label="New private zone"
        aria-label="Create a private zone"
        onPress={() => props.onOpenZone()}
        style={styles.newZone}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  header: { ...glowLook.row, paddingHorizontal: 16, paddingVertical: 8 },
  names: { flex: 1, minWidth: 0, justifyContent: "center", minHeight: 48 },
  title: { ...glowText.title, ...glowHalo, flexShrink: 1 },
  subtitle: { ...glowText.caption, ...italicFace(), ...glowHalo, color: homeOnGlow.ink },
  // Beside a room's name there is little room.
  newZone: { width: 104, maxWidth: "32%", paddingHorizontal: 8 },
});
