import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { type Store, useStore } from "../../../platform/store";
import { stan } from "../../core/look/stan";
import { BONES, placeMarks, type Spot } from "./place-marks";
import type { PoseSight } from "./sight";

interface PoseMarksProps {
  sight: Store<PoseSight>;
  /** The picture below is shown as in a mirror. */
  isMirrored: boolean;
}

/** The body that the camera makes out, drawn over its picture. */
export function PoseMarks({ sight, isMirrored }: PoseMarksProps) {
  const { marks, frame } = useStore(sight);
  const [view, setView] = useState({ width: 0, height: 0 });
  const spots = placeMarks(marks, view, frame, isMirrored);
  const bones = BONES.map(([from, to]) => [spots[from], spots[to]]);
  return (
    <View
      aria-hidden
      style={styles.overlay}
      onLayout={({ nativeEvent: { layout } }) => {
        if (layout.width !== view.width || layout.height !== view.height) setView(layout);
      }}
    >
      {spots.some(Boolean) && (
        <Svg width={view.width} height={view.height}>
          <Path d={bones.map(lineOf).join("")} stroke={stan.ink} strokeWidth={2} />
          <Path
            d={spots.map((spot) => lineOf([spot, spot])).join("")}
            stroke={stan.formOk}
            strokeWidth={8}
            strokeLinecap="round"
          />
        </Svg>
      )}
    </View>
  );
}

/** One path for all lines draws faster than a line for each. A line without length is a dot. */
function lineOf([from, to]: (Spot | null | undefined)[]): string {
  if (!from || !to) return "";
  return `M${from.x.toFixed(1)} ${from.y.toFixed(1)}L${to.x.toFixed(1)} ${to.y.toFixed(1)}`;
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, overflow: "hidden", pointerEvents: "none" },
});
