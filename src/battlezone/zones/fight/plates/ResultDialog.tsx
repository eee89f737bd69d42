/*
 * Shows how a fight ended in a dialog that is visible exactly while `result` isn't null. The words
 * come from `resultTitle` and `resultLine`, and the sentence is also handed to `useAnnounced`.
 * Closing is up to the owner of `result`: the dialog and its button only call `onClose`, and the
 * card goes once null comes back.
 */
import { StyleSheet, View } from "react-native";
import { CurrencyMark } from "../../../../ui/CurrencyMark";
import { glowLook, glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { useAnnounced } from "../../../../ui/use-announced";
import { pulseLabel } from "../../../../words/currency-label";
import type { ZoneFightResult } from "../../../core/clients/zone-fights-client";
import { RoomMark } from "../../../core/look/RoomMark";
import { ZoneDialog } from "../../../core/look/ZoneDialog";
import { ZonePress } from "../../../core/look/ZonePress";
import { hasWinner, resultLine, resultTitle } from "../result-line";

interface ResultDialogProps {
  /** Null closes it. */
  result: ZoneFightResult | null;
  onClose: () => void;
}

/** How a fight ended, for everybody in the zone. */
export const ResultDialog = ({ result, onClose }: ResultDialogProps) => (
  <ZoneDialog visible={result !== null} label="Close the result" onClose={onClose}>
    {result && (
      <View style={glowLook.card}>
        <ResultBanner result={result} />
        <ZonePress label="Close" onPress={onClose} />
      </View>
    )}
  </ZoneDialog>
);

/**
 * Mounted only when there is a result, so its hook runs with a real sentence and needs no
 * condition of its own.
 */
function ResultBanner({ result }: { result: ZoneFightResult }) {
  const { stake, you_won, you_lost, you_pulse_sent, you_pulse_back } = result;
  const title = resultTitle(result);
  const line = resultLine(result);
  useAnnounced(line);
  // The pot is both stakes together: 5 each shows 10. The line below it hangs on what the viewer
  // sent, not on what returns, so it also appears when nothing comes back.
  return (
    <View accessible role="status" aria-label={line} style={styles.banner}>
      <RoomMark label={title} tone={you_lost ? "failed" : you_won ? "live" : "quiet"} />
      <Text style={glowText.headline}>{title}</Text>
      <Text style={glowText.line}>{line}</Text>
      {hasWinner(result) && stake > 0 && <PulseLine text={pulseLabel(stake * 2)} />}
      {you_pulse_sent > 0 && <PulseLine text={`You receive ${pulseLabel(you_pulse_back)}.`} />}
    </View>
  );
}

const PulseLine = ({ text }: { text: string }) => (
  <View style={glowLook.row}>
    <CurrencyMark id="pulse" />
    <Text style={glowText.line}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({ banner: { gap: 12 } });
