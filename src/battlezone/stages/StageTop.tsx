import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { BackButton } from "../../ui/HeaderRow";
import { usePageAnnounced } from "../../ui/use-announced";
import { useBeginning } from "../../ui/use-beginning";
import { useHeightTold } from "./stage-measures";

interface StageTopProps {
  /** Says which stage it is. It has no heading, as the pictures take its room. */
  title: string;
  /** What a screen reader calls both ways out. */
  leaveLabel: string;
  isLeaving?: boolean;
  /** The user can't leave right now. */
  isHeld?: boolean;
  onLeave: () => void;
  /** How the stage stands. */
  mark: ReactNode;
  /** Stands before the last way out. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The row over a live picture: how it stands, and the way out at both ends. */
export function StageTop(props: StageTopProps) {
  usePageAnnounced(props.title);
  const { leaveLabel, isLeaving = false, isHeld = false, onLeave, mark, children, style } = props;
  const way = { "aria-busy": isLeaving, disabled: isHeld, onPress: onLeave };
  return (
    <View style={style}>
      <View onLayout={useHeightTold("header")} style={[glowLook.wrap, styles.row]}>
        <BackButton label={leaveLabel} edge={homeOnGlow.chipLine} {...way} />
        <View style={useBeginning(124)}>{mark}</View>
        {children}
        <GlowButton label="Leave" aria-label={leaveLabel} {...way} style={styles.leave} />
      </View>
    </View>
  );
}

/** Where it is all that lies over the picture's top. */
export const stageTopRoom = { paddingHorizontal: 8, paddingVertical: 12 } as const;

const styles = StyleSheet.create({
  row: { justifyContent: "flex-end", gap: 6 },
  leave: { paddingHorizontal: 8 },
});
