import { useEffect, useRef } from "react";
import { Animated, StyleSheet, useAnimatedValue, View } from "react-native";
import { nativeDriver } from "../../../platform/drawing/animation";
import { homeLook } from "../../../ui/look/home-look";
import { useReduceMotion } from "../../../ui/reduce-motion";
import { useStandAnnounced } from "../../../ui/use-announced";
import { easeOut } from "../../core/look/slide-motion";
import { stan } from "../../core/look/stan";
import { ScorePlate } from "./ScorePlate";
import type { ScorePlates } from "./score-plates";

/** The counts of both fighters, and who leads. */
export function LiveScore({ left, right }: ScorePlates) {
  const ahead = Math.sign(left.count - right.count);
  const leader = ahead > 0 ? left : right;
  const lead = ahead === 0 ? "Tied." : leader.you ? "You lead." : `${leader.name} leads.`;
  const total = left.count + right.count;
  const label = `${left.name} ${left.count}. ${right.name} ${right.count}. ${lead}`;
  useStandAnnounced(label);
  return (
    <View accessible role="status" aria-live="off" aria-label={label} style={styles.board}>
      <View aria-hidden style={styles.plates}>
        <ScorePlate {...left} isAhead={ahead > 0} />
        <FightMark isYours={left.you && ahead > 0} counts={`${left.count}:${right.count}`} />
        <ScorePlate {...right} isAhead={ahead < 0} />
      </View>
      <View aria-hidden style={styles.bar}>
        <View
          style={[
            { flex: total > 0 ? left.count : 1 },
            total === 0 ? styles.faint : left.you ? styles.yours : styles.theirs,
          ]}
        />
        <View
          style={[{ flex: total > 0 ? right.count : 1 }, total === 0 ? styles.faint : styles.rest]}
        />
      </View>
    </View>
  );
}

/** A diamond that beats with every rep. */
function FightMark({ isYours, counts }: { isYours: boolean; counts: string }) {
  const lessMotion = useReduceMotion();
  const scale = useAnimatedValue(1);
  const seen = useRef(counts);
  useEffect(() => {
    if (seen.current === counts) return;
    seen.current = counts;
    if (lessMotion) return;
    scale.setValue(0.72);
    const beat = Animated.timing(scale, {
      toValue: 1,
      duration: 220,
      easing: easeOut,
      useNativeDriver: nativeDriver,
    });
    beat.start();
    return () => beat.stop();
  }, [counts, lessMotion, scale]);
  return (
    <Animated.View
      style={[styles.mark, isYours && styles.lit, { transform: [{ scale }, { rotate: "45deg" }] }]}
    />
  );
}

const styles = StyleSheet.create({
  board: { gap: 6 },
  plates: { flexDirection: "row", alignItems: "center", gap: 8 },
  bar: { flexDirection: "row", height: 5, overflow: "hidden", borderRadius: 3 },
  faint: { backgroundColor: "rgba(255,255,255,0.16)" },
  yours: { backgroundColor: stan.lime },
  theirs: { backgroundColor: "rgba(255,255,255,0.55)" },
  rest: { backgroundColor: "rgba(255,255,255,0.28)" },
  mark: { width: 12, height: 12, borderRadius: 2, backgroundColor: stan.muted },
  lit: { backgroundColor: homeLook.coral },
});
