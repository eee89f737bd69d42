import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { steadyNow } from "../../../platform/steady-clock";
import type { Store } from "../../../platform/store";
import { disc } from "../../../ui/look/disc";
import { useStandAnnounced } from "../../../ui/use-announced";
import { stan } from "../../core/look/stan";
import { gaugeReady } from "../gauge/gauge-dial";
import type { GaugeLevels } from "../gauge/gauge-levels";
import { freshLampHold, holdLamp, LAMP_HOLD_MS } from "../gauge/ready-lamp";
import { gaugeSentence } from "./gauge-sentence";
import type { PoseSight } from "./sight";
import { useHeldLevels } from "./use-held-levels";

/** Green while the picture is good enough for a body game. It shows once the camera sees something. */
export function ReadyLamp({ sight }: { sight: Store<PoseSight> }) {
  const { shown, take } = useHeldLevels();
  useEffect(() => sight.subscribe(() => take(sight.get().levels)), [sight, take]);
  return shown && <Lamp shown={shown} />;
}

function Lamp({ shown }: { shown: GaugeLevels }) {
  const isLit = useHeld(gaugeReady(shown, "lift"));
  const label = isLit ? "Ready" : gaugeSentence(shown, "lift");
  useStandAnnounced(label);
  const color = { backgroundColor: isLit ? stan.formOk : stan.formBad };
  return (
    <View accessible role="status" aria-live="off" aria-label={label} style={styles.lamp}>
      <View style={styles.bezel}>
        <View style={[styles.glow, color]} />
        <View style={[styles.lens, color]}>
          <View style={styles.glint} />
        </View>
      </View>
    </View>
  );
}

/** Changes only after the change has lasted, also when nothing else is drawn by then. */
function useHeld(isReady: boolean): boolean {
  const hold = useRef(freshLampHold(isReady));
  const [isShown, setShown] = useState(isReady);
  useEffect(() => {
    const look = (now: number) => {
      hold.current = holdLamp(hold.current, isReady, now);
      setShown(hold.current.ready);
    };
    const start = steadyNow();
    look(start);
    const timer = setTimeout(() => look(start + LAMP_HOLD_MS), LAMP_HOLD_MS);
    return () => clearTimeout(timer);
  }, [isReady]);
  return isShown;
}

const styles = StyleSheet.create({
  lamp: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  glow: { ...disc(38), position: "absolute", opacity: 0.34 },
  bezel: {
    ...disc(40),
    borderWidth: 2,
    borderColor: "rgba(247,242,234,0.28)",
    backgroundColor: "#0E0C0A",
  },
  lens: disc(24),
  glint: {
    ...disc(6),
    position: "absolute",
    top: 5,
    left: 5,
    backgroundColor: "rgba(255,255,255,0.55)",
  },
});
