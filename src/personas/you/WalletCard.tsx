/*
 * Draws one column for each entry of WALLET_COLUMNS, inside a card that is a single button.
 * Because the card is one button, its label carries all the balances in one sentence, such as
 * "Wallet. Volt 20, pulse 50, credit 2.5".
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { CurrencyMark } from "../../ui/CurrencyMark";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { formatWalletCount, WALLET_COLUMNS, type WalletBalances, walletSummary } from "./wallet";

interface WalletCardProps {
  balances: WalletBalances;
  onPress: () => void;
}

/** What the user holds, at a glance; leads to the wallet. */
export function WalletCard({ balances, onPress }: WalletCardProps) {
  // Asked for once and shared by the columns, as a hook must not be called inside the map below.
  // It comes after styles.column in the list, so it wins where both set a value.
  const column = useBeginning(64);
  return (
    <CalmButton aria-label={walletSummary(balances)} onPress={onPress} style={glowLook.card}>
      <View style={styles.heading}>
        <Text style={styles.eyebrow}>WALLET</Text>
        <LineIcon path={icons.chevron} size={16} color={homeOnGlow.muted} />
      </View>
      <View style={glowLook.wrap}>
        {WALLET_COLUMNS.map(({ id, name, field }) => (
          <View key={id} style={[styles.column, column]}>
            <View style={styles.currency}>
              <CurrencyMark id={id} size={16} />
              <Text numberOfLines={1} style={[glowText.caption, glowText.capitals, styles.name]}>
                {name}
              </Text>
            </View>
            <Text numberOfLines={1} adjustsFontSizeToFit style={glowText.title}>
              {formatWalletCount(balances[field])}
            </Text>
          </View>
        ))}
      </View>
    </CalmButton>
  );
}

/**
 * The shrinking name gives way to the mark beside it, so a long one is cut off within its column.
 */
const styles = StyleSheet.create({
  heading: { ...glowLook.row, justifyContent: "space-between" },
  eyebrow: { ...glowText.caption, ...glowText.capitals },
  column: { gap: 6 },
  currency: { ...glowLook.row, gap: 6 },
  name: { flexShrink: 1 },
});
