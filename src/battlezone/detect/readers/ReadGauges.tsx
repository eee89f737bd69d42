import { StyleSheet, View } from "react-native";
import { Circle, Line, Path, Svg } from "react-native-svg";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { useStandAnnounced } from "../../../ui/use-announced";
import { stan } from "../../core/look/stan";
import {
  GAUGE_SLOTS,
  type GaugeKind,
  type GaugeScale,
  gaugeAngle,
  gaugeDock,
} from "../gauge/gauge-dial";
import type { GaugeLevels } from "../gauge/gauge-levels";
import { gaugeSentence } from "./gauge-sentence";

/** How good the camera's picture is for a game, as three dials. */
export function ReadGauges({ shown, game = "blink" }: { shown: GaugeLevels; game?: GaugeKind }) {
  const { labels, scales } = gaugeDock(game);
  const label = gaugeSentence(shown, game);
  useStandAnnounced(label);
  return (
    <View accessible role="status" aria-live="off" aria-label={label} style={styles.row}>
      {GAUGE_SLOTS.map((slot) => (
        <View key={slot} style={styles.meter}>
          <Dial level={shown[slot]} scale={scales[slot]} />
          <Text style={styles.label}>{labels[slot]}</Text>
        </View>
      ))}
    </View>
  );
}

const SETTLING = "#F0C14A";

const COLORS: Record<GaugeScale, [string, string, string]> = {
  rise: [stan.formBad, SETTLING, stan.formOk],
  center: [stan.formBad, stan.formOk, stan.formBad],
};

const ARCS = [
  "M26.2 102.1 A84 84 0 0 1 63.0 38.4",
  "M73.2 32.5 A84 84 0 0 1 146.8 32.5",
  "M157.0 38.4 A84 84 0 0 1 193.8 102.1",
];

function Dial({ level, scale }: { level: number; scale: GaugeScale }) {
  const arc = { fill: "none", strokeWidth: 18, strokeLinecap: "round" } as const;
  return (
    <Svg aria-hidden width={68} height={34} viewBox="0 10 220 108">
      <Path {...arc} d="M26 108 A84 84 0 0 1 194 108" stroke="rgba(247,242,234,0.12)" />
      {ARCS.map((path, at) => (
        <Path {...arc} key={path} d={path} stroke={COLORS[scale][at]} />
      ))}
      <Line
        x1={110}
        y1={108}
        x2={110}
        y2={46}
        stroke={homeOnGlow.ink}
        strokeWidth={4}
        strokeLinecap="round"
        transform={`rotate(${gaugeAngle(level)} 110 108)`}
      />
      <Circle cx={110} cy={108} r={8} fill={homeOnGlow.ink} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "center", alignItems: "flex-end", gap: 6 },
  meter: { width: 68, alignItems: "center" },
  label: {
    ...glowText.caption,
    fontSize: 9,
    lineHeight: 13,
    letterSpacing: 0.4,
    textTransform: "uppercase",
  },
});
