import { StyleSheet, View } from "react-native";
import { useStore } from "../../../platform/store";
import type { Session } from "../../../services/http/session";
import { CurrencyMark } from "../../../ui/CurrencyMark";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { voltLabel } from "../../../words/currency-label";
import type { Battle } from "../../core/clients/battles-client";
import type { LiveRecord } from "../../core/live/live-record";
import { ZoneSheet } from "../../core/look/ZoneSheet";
import { RaiseBar } from "./RaiseBar";
import { useRaising } from "./use-raising";

interface RaiseSheetProps {
  session: Session;
  live: LiveRecord<Battle>;
  isOpen: boolean;
  onClose: () => void;
}

/**
 * Follows the fighters, and raises volts on one of them. It can be closed while they are on their
 * way: what became of them stands there the next time.
 */
export function RaiseSheet({ session, live, isOpen, onClose }: RaiseSheetProps) {
  const battle = useStore(live.record);
  const raising = useRaising(session, live);
  const { purse_balance: volts } = battle;

  function close() {
    raising.forgetError();
    onClose();
  }
  return (
    <ZoneSheet visible={isOpen} title="Send" error={raising.error} onClose={close}>
      <View accessible aria-label={`Purse, ${voltLabel(volts)}`} style={glowLook.row}>
        <Text style={styles.purse}>Purse</Text>
        <CurrencyMark id="volt" />
        <Text style={styles.balance}>{volts}</Text>
      </View>
      <RaiseBar battle={battle} raising={raising} />
    </ZoneSheet>
  );
}

const styles = StyleSheet.create({
  purse: { ...glowText.caption, ...glowText.capitals, flex: 1 },
  balance: { ...glowText.label, fontVariant: ["tabular-nums"] },
});
