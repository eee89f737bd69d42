import { StyleSheet, View } from "react-native";
import { poseSpeakReady } from "../../../platform/battlezone/speech";
import { type Store, useStore } from "../../../platform/store";
import { homeGlowCardFace, homeOnGlow } from "../../../ui/glow/glow";
import { Text } from "../../../ui/text";
import { useStandAnnounced } from "../../../ui/use-announced";
import { stan, stanType } from "../../core/look/stan";
import { callLabel, isFault } from "./call-plate";
import type { PoseSight } from "./sight";
import { tellPlayer } from "./tell-player";

interface PoseCallProps {
  sight: Store<PoseSight>;
  fightType: string;
}

/** The coach's word over the camera's picture, and how good the form is. */
export function PoseCall({ sight, fightType }: PoseCallProps) {
  const { plate: call } = tellPlayer(useStore(sight), fightType);
  const label = callLabel(call);
  // The coach says the word aloud.
  useStandAnnounced(poseSpeakReady() ? callLabel({ ...call, word: "" }) : label);
  if (!label) return null;
  const hasFault = isFault(call);
  return (
    <View
      accessible
      role="status"
      aria-live="off"
      aria-label={label}
      style={[styles.plate, hasFault && styles.fault]}
    >
      {call.accuracy !== null && (
        <Text style={[styles.accuracy, { color: hasFault ? stan.formBad : stan.formOk }]}>
          {`${call.accuracy}%`}
        </Text>
      )}
      {call.word !== "" && <Text style={styles.word}>{call.word}</Text>}
    </View>
  );
}

const FAULT_EDGE = "rgba(255,90,90,0.45)";

const styles = StyleSheet.create({
  plate: {
    ...homeGlowCardFace,
    pointerEvents: "none",
    alignSelf: "flex-end",
    maxWidth: "58%",
    alignItems: "flex-end",
    gap: 4,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 16,
  },
  fault: {
    borderTopColor: FAULT_EDGE,
    borderLeftColor: FAULT_EDGE,
    borderRightColor: FAULT_EDGE,
    borderBottomColor: FAULT_EDGE,
  },
  accuracy: {
    ...stanType("500"),
    fontSize: 28,
    lineHeight: 32,
    fontVariant: ["tabular-nums"],
  },
  word: {
    ...stanType("500"),
    color: homeOnGlow.ink,
    fontSize: 15,
    lineHeight: 20,
    textAlign: "right",
  },
});
