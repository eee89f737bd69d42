import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { Pressable } from "../../ui/pressable";
import { stan } from "../core/look/stan";
import { NameTag } from "./NameTag";
import { SeatPicture } from "./SeatPicture";
import { SoloStage } from "./SoloStage";
import { INSET, useStageTops } from "./stage-measures";
import type { StageSeat } from "./stage-seat";

interface CameraStageProps {
  main: StageSeat;
  inset: StageSeat;
  /** The small picture was pressed: the two change places. Left out while something lies over them. */
  onSwap?: () => void;
  /** What lies over somebody's picture. */
  overlayOf?: (seat: StageSeat) => ReactNode;
  /** Stands below the name in the corner. */
  children?: ReactNode;
}

/** Two people before their cameras: one fills the stage, the other lies small in its corner. */
export function CameraStage({ main, inset, onSwap, overlayOf, children }: CameraStageProps) {
  const { inset: top } = useStageTops();
  return (
    <>
      <SoloStage seat={main} overlay={overlayOf?.(main)}>
        {children}
      </SoloStage>
      <Pressable
        role="button"
        aria-label={`Show ${inset.name} full screen`}
        disabled={!onSwap}
        onPress={onSwap}
        style={({ pressed }) => [styles.inset, { top }, pressed && styles.pressed]}
      >
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <SeatPicture seat={inset} isSmall />
          {overlayOf?.(inset)}
          <View style={styles.insetName}>
            <NameTag seat={inset} />
          </View>
        </View>
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  inset: {
    ...INSET,
    position: "absolute",
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 16,
    borderColor: homeOnGlow.ink,
    backgroundColor: stan.page,
  },
  pressed: { opacity: 0.82 },
  insetName: { position: "absolute", top: 10, left: 10, maxWidth: INSET.width - 16 },
});
