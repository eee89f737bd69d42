import type { ComponentProps, ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowFrame } from "../../../ui/glow/GlowFrame";
import type { PrivateZone } from "../../core/clients/zones-client";
import { StageHeader } from "../../core/look/StageHeader";
import { ZonePress } from "../../core/look/ZonePress";

/** What stands before a zone that the user isn't in. */
export interface DoorProps {
  zone: PrivateZone;
  /** What the user has missed inside. */
  news: ReactNode;
  /** Why the user couldn't get in. */
  error: string;
  isEntering: boolean;
  onBack: () => void;
}

interface ZoneDoorProps extends Omit<DoorProps, "zone"> {
  header: Omit<ComponentProps<typeof StageHeader>, "onBack">;
  children: ReactNode;
  enterLabel: string;
  onEnter: () => void;
}

/** The page before a zone, with the way in at its foot. */
export function ZoneDoor(props: ZoneDoorProps) {
  const { header, children, news, error, isEntering, enterLabel, onEnter, onBack } = props;
  return (
    <GlowFrame header={<StageHeader {...header} onBack={onBack} />} onBack={onBack}>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      <View style={styles.foot}>
        {news}
        <ErrorNote error={error} />
        <ZonePress isFilled label={enterLabel} isBusy={isEntering} onPress={onEnter} />
      </View>
    </GlowFrame>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center", padding: 20 },
  foot: { gap: 12, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 20 },
});
