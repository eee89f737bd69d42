import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "../../../platform/store";
import type { Session } from "../../../services/http/session";
import { markPurseChanged } from "../../../services/server-data/changes";
import { CurrencyMark } from "../../../ui/CurrencyMark";
import { voltLabel } from "../../../ui/currency-label";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { GlowSheet } from "../../../ui/glow/GlowSheet";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import type { Battle } from "../../core/battles-client";
import type { LiveRecord } from "../../core/live/live-record";
import { RaiseBar } from "./RaiseBar";
import { useStake } from "./use-stake";

export interface PurseSheetProps {
  session: Session;
  live: LiveRecord<Battle>;
  isOpen: boolean;
  onClose: () => void;
}

/**
 * Follows the fighters, and backs one of them with volts. It can be closed while they are on their
 * way: what became of them stands there the next time.
 */
export function PurseSheet({ session, live, isOpen, onClose }: PurseSheetProps) {
  const battle = useStore(live.record);
  const stake = useStake(session, live);
  const { purse_balance: volts } = battle;

  // Volts go when they are sent, and come back when the fight is over.
  const known = useRef(volts);
  useEffect(() => {
    if (known.current !== volts) markPurseChanged(session.deviceKey);
    known.current = volts;
  }, [volts, session.deviceKey]);

  function close() {
    stake.forgetError();
    onClose();
  }
  return (
    <GlowSheet
      visible={isOpen}
      title="Send"
      error={stake.error}
      onClose={close}
      footer={<GlowButton tone="plain" label="Close" onPress={close} />}
    >
      <View accessible aria-label={`Purse, ${voltLabel(volts)}`} style={glowLook.row}>
        <Text style={styles.purse}>Purse</Text>
        <CurrencyMark id="volt" />
        <Text style={styles.balance}>{volts}</Text>
      </View>
      <RaiseBar battle={battle} stake={stake} />
    </GlowSheet>
  );
}

const styles = StyleSheet.create({
  purse: { ...glowText.caption, ...glowText.capitals, flex: 1 },
  balance: { ...glowText.label, fontVariant: ["tabular-nums"] },
});
