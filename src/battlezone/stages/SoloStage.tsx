import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useBarColor } from "../../ui/bar-color";
import { useOnScreen } from "../../ui/on-screen";
import { stan } from "../core/look/stan";
import { NameTag } from "./NameTag";
import { SeatPicture } from "./SeatPicture";
import { BESIDE_INSET, STAGE_EDGE, useHeightTold, useStageTops } from "./stage-measures";
import type { StageSeat } from "./stage-seat";

interface SoloStageProps {
  seat: StageSeat;
  /** Nothing but the camera: no name, and no initials without it. */
  isPlain?: boolean;
  /** What lies over the picture. */
  overlay?: ReactNode;
  /** Stands below the name in the corner. */
  children?: ReactNode;
}

/** Somebody before their camera, over the whole stage. */
export function SoloStage({ seat, isPlain = false, overlay, children }: SoloStageProps) {
  useBarColor(stan.page, useOnScreen());
  const { corner: top } = useStageTops();
  return (
    <View style={styles.stage}>
      <View
        accessible
        role="img"
        aria-label={isPlain ? "Camera" : seat.isYou ? `${seat.name}, you` : seat.name}
        style={StyleSheet.absoluteFill}
      >
        <SeatPicture seat={seat} isPlain={isPlain} />
        <View style={styles.scrim} />
        {overlay}
      </View>
      <View onLayout={useHeightTold("corner")} style={[styles.corner, { top }]}>
        {!isPlain && <NameTag seat={seat} />}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, backgroundColor: stan.page },
  scrim: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    height: 220,
    backgroundColor: "rgba(0,0,0,0.28)",
  },
  corner: {
    pointerEvents: "box-none",
    position: "absolute",
    left: STAGE_EDGE,
    right: BESIDE_INSET,
    alignItems: "flex-start",
    gap: 8,
  },
});
