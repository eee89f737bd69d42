import { StyleSheet, View } from "react-native";
import { CurrencyMark } from "../../../ui/CurrencyMark";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { OnePage } from "../../../ui/OnePage";
import { Text } from "../../../ui/text";
import { useArrivalAnnounced } from "../../../ui/use-announced";
import { voltLabel } from "../../../words/currency-label";
import { isolated } from "../../../words/isolated";
import type { Battle } from "../../core/clients/battles-client";
import { RoomMark } from "../../core/look/RoomMark";
import { Stepper } from "../../core/look/Stepper";
import { MOST_VOLTS, type Raising } from "./use-raising";

interface RaiseBarProps {
  battle: Battle;
  raising: Raising;
}

/** What can be done for the fighters now; nothing once no volts are taken. */
export function RaiseBar({ battle, raising }: RaiseBarProps) {
  const { fighters, toRaiseOn, toFollow, isStranger } = raising;
  return (
    <>
      {isStranger && (
        <>
          <Text style={glowText.line}>
            {fighters.map(({ name, raised }) => `${isolated(name)} ${raised}`).join(" · ")}
          </Text>
          <RoomMark label="quiet" tone="quiet" />
          <Text style={glowText.title}>You cannot send</Text>
          <Text style={glowText.lede}>You follow neither fighter</Text>
        </>
      )}
      {toFollow.map((fighter) => (
        <GlowButton
          key={fighter.id}
          label={`Follow ${fighter.name}`}
          aria-busy={raising.isFollowing(fighter)}
          disabled={raising.isBusy}
          onPress={() => raising.follow(fighter)}
        />
      ))}
      {toRaiseOn.length > 0 && <VoltPicker battle={battle} raising={raising} />}
    </>
  );
}

function VoltPicker({ battle, raising }: RaiseBarProps) {
  const { fighters, toRaiseOn, pick, volts, isBusy, isRaising } = raising;
  const { you_raised, you_raised_on } = battle.fight;
  const putIn = you_raised > 0 ? `You have put in ${you_raised}` : "";
  useArrivalAnnounced(putIn);
  const picked = fighters.find(({ id }) => id === pick);
  return (
    <>
      <View style={styles.sides}>
        {toRaiseOn.map(({ id, name, raised }) => (
          <GlowButton
            key={id}
            label={`${isolated(name)} ${raised}`}
            aria-label={`${name}, ${voltLabel(raised)}`}
            aria-selected={id === pick}
            tone={id === pick ? "bright" : "quiet"}
            iconAfter={<CurrencyMark id="volt" />}
            disabled={you_raised_on !== null || isBusy}
            onPress={() => raising.choose(id)}
            style={styles.side}
          />
        ))}
      </View>
      <Stepper
        labels={{ fewer: "Fewer volts", more: "More volts" }}
        canLower={volts > 1 && !isBusy}
        canRaise={volts < MOST_VOLTS && !isBusy}
        onStep={raising.changeBy}
      >
        <View accessible aria-live="polite" aria-label={voltLabel(volts)} style={glowLook.row}>
          <Text style={styles.amount}>{volts}</Text>
          <CurrencyMark id="volt" size={20} />
        </View>
      </Stepper>
      {/* Once volts are in, it sends others. */}
      <OnePage page={you_raised}>
        <GlowButton
          large
          tone="bright"
          label={isRaising ? "Sending" : "Send"}
          aria-label={picked ? `Send volts on ${picked.name}` : "Send volts"}
          aria-busy={isRaising}
          disabled={!picked || isBusy}
          onPress={raising.raise}
        />
      </OnePage>
      <Text style={glowText.lede}>{putIn || "Each send is taken from your purse now"}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  sides: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  side: { flexGrow: 1, flexShrink: 1 },
  amount: { ...glowText.headline, fontVariant: ["tabular-nums"] },
});
