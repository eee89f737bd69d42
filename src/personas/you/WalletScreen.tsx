/*
 * Shows each holding on a card of its own, with its count in large type and a line on what it is
 * for. It runs over the same WALLET_COLUMNS as the wallet card, so both keep one order. It has no
 * state, and two ways out: the header goes back one step, the frame leaves altogether.
 */
import { StyleSheet, View } from "react-native";
import { CurrencyMark } from "../../ui/CurrencyMark";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Subtitle } from "../../ui/glow/Subtitle";
import { Text } from "../../ui/text";
import {
  formatWalletCount,
  WALLET_COLUMNS,
  WALLET_DETAIL,
  type WalletBalances,
  walletRefillLine,
} from "./wallet";

interface WalletScreenProps {
  balances: WalletBalances;
  /** Begins with the day on which the volts were last refilled. */
  refilledOn: string | null;
  /**
   * Goes one step back, by the button in the header.
   */
  onBack: () => void;
  /** Leaves the user's pages altogether, by the phone's back button. */
  onLeave: () => void;
  onRefresh: () => unknown;
}

/** What the user holds, and what each of it is for. */
export function WalletScreen({
  balances,
  refilledOn,
  onBack,
  onLeave,
  onRefresh,
}: WalletScreenProps) {
  // GlowHeader and GlowFrame both name their prop onBack but get different callbacks. Swapping
  // them would make the header leave the user's pages.
  return (
    <GlowFrame
      header={
        <GlowHeader title="Wallet" subtitle={<Subtitle text="what you hold ✦" />} onBack={onBack} />
      }
      onBack={onLeave}
    >
      <DsRefreshableScroll onRefresh={onRefresh} contentContainerStyle={glowLook.page}>
        {WALLET_COLUMNS.map(({ id, name, field }) => {
          // Used twice: drawn as it is, and read out with the name, as in "2.5 credit", since the
          // number alone wouldn't say what it counts. The refill line is added for "volt" alone;
          // its leading space parts it from the detail.
          const count = formatWalletCount(balances[field]);
          return (
            <View key={id} style={glowLook.card}>
              <View style={glowLook.row}>
                <CurrencyMark id={id} size={22} />
                <Text style={[glowText.label, glowText.capitals]}>{name}</Text>
              </View>
              <Text aria-label={`${count} ${name.toLowerCase()}`} style={styles.count}>
                {count}
              </Text>
              <Text style={glowText.lede}>
                {WALLET_DETAIL[id]}
                {id === "volt" && ` ${walletRefillLine(refilledOn)}`}
              </Text>
            </View>
          );
        })}
      </DsRefreshableScroll>
    </GlowFrame>
  );
}

const styles = StyleSheet.create({
  count: { ...glowText.headline, fontSize: 40, lineHeight: 46 },
});
