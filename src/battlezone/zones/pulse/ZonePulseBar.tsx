import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { CurrencyMark } from "../../../ui/CurrencyMark";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { OnePage } from "../../../ui/OnePage";
import { Text } from "../../../ui/text";
import { useArrivalAnnounced } from "../../../ui/use-announced";
import { pulseLabel } from "../../../words/currency-label";
import { isolated } from "../../../words/isolated";
import type { ZoneMatch } from "../../core/clients/zone-fights-client";
import { Stepper } from "../../core/look/Stepper";
import { ZonePress } from "../../core/look/ZonePress";

interface ZonePulseBarProps {
  /** It is live, and the user isn't in it. */
  match: ZoneMatch;
  /** How much pulse the user holds. */
  balance: number;
  /** What is under way: "pulse" while it is sent; "" for nothing. */
  busy: string;
  onSend: (fighterId: string, pulses: number) => void;
}

/** Sends pulse on a fighter. Each fight begins anew. */
export const ZonePulseBar = (props: ZonePulseBarProps) => (
  <PulseBar key={props.match.id} {...props} />
);

function PulseBar({ match, balance, busy, onSend }: ZonePulseBarProps) {
  const isBusy = busy !== "";
  const [chosen, choose] = useState<string | null>(null);
  const [pulses, setPulses] = useState(1);
  const fighters = [
    { id: match.sender_id, name: match.sender_name, pulse: match.sender_pulse },
    { id: match.recipient_id, name: match.recipient_name, pulse: match.recipient_pulse },
  ];
  // Who has sent pulse on one fighter stays with them.
  const pick = match.you_pulse_on ?? chosen;
  const picked = fighters.find(({ id }) => id === pick);

  const putIn = match.you_pulse > 0 ? `You have put in ${pulseLabel(match.you_pulse)}.` : "";
  useArrivalAnnounced(putIn);

  function send() {
    if (pick === null) return;
    onSend(pick, pulses);
    setPulses(1);
  }
  return (
    <View style={[glowLook.card, styles.bar]}>
      <Text style={glowText.label}>
        {fighters.map(({ name, pulse }) => `${isolated(name)} ${pulse}`).join(" · ")}
      </Text>
      <Text style={glowText.lede}>{matchedLine(match)}</Text>
      <View style={styles.row}>
        {fighters.map(({ id, name }) => (
          <Side
            key={id}
            name={name}
            isPicked={id === pick}
            disabled={match.you_pulse_on !== null || isBusy}
            onPress={() => choose(id)}
          />
        ))}
      </View>
      <View style={styles.row}>
        <Stepper
          labels={{ fewer: "Fewer pulses", more: "More pulses" }}
          canLower={pulses > 1 && !isBusy}
          canRaise={pulses < balance && !isBusy}
          onStep={(step) => setPulses(pulses + step)}
        >
          <View accessible aria-live="polite" aria-label={pulseLabel(pulses)} style={glowLook.row}>
            <CurrencyMark id="pulse" />
            <Text style={styles.amount}>{pulses}</Text>
          </View>
        </Stepper>
        {/* Once pulses are in, it sends others. */}
        <OnePage page={match.you_pulse}>
          <ZonePress
            grows
            label="Send"
            aria-label={picked ? `Send pulses on ${picked.name}` : "Send pulses"}
            isBusy={busy === "pulse"}
            disabled={!picked || pulses > balance || isBusy}
            onPress={send}
          />
        </OnePage>
      </View>
      <Text style={glowText.caption}>
        {putIn || "Each send is taken from your pulse now."}
        {` You hold ${pulseLabel(balance)}.`}
      </Text>
    </View>
  );
}

interface SideProps {
  name: string;
  isPicked: boolean;
  disabled: boolean;
  onPress: () => void;
}

const Side = ({ name, isPicked, disabled, onPress }: SideProps) => (
  <CalmButton
    aria-label={name}
    aria-selected={isPicked}
    disabled={disabled}
    pressScale={0.98}
    onPress={onPress}
    style={[
      glowLook.pill,
      glowLook.chip,
      styles.side,
      isPicked && styles.picked,
      disabled && !isPicked && styles.resting,
    ]}
  >
    <Text numberOfLines={1} style={[styles.name, isPicked && styles.pickedName]}>
      {name}
    </Text>
  </CalmButton>
);

/** Only what has been sent on both sides is played for. */
function matchedLine(match: ZoneMatch): string {
  const { sender_pulse, recipient_pulse } = match;
  const live = `Live ${Math.min(sender_pulse, recipient_pulse)}.`;
  const gap = Math.abs(sender_pulse - recipient_pulse);
  if (gap === 0) return live;
  return `${live} Waiting ${gap} on ${sender_pulse > recipient_pulse ? match.sender_name : match.recipient_name}.`;
}

const styles = StyleSheet.create({
  // The pictures of the fight lie above it.
  bar: { gap: 8, padding: 14 },
  row: { ...glowLook.row, gap: 10 },
  side: { flex: 1, minWidth: 0 },
  picked: { backgroundColor: homeOnGlow.ink },
  resting: { opacity: 0.5 },
  name: { ...glowText.label, flexShrink: 1 },
  pickedName: { color: homeOnGlow.plate },
  amount: { ...glowText.title, fontVariant: ["tabular-nums"] },
});
