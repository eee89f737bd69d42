/*
 * Shows the translation in a card with a copy button in its foot. The exchange supplies
 * everything, and only its first result is used, so unlike the cards that step through versions
 * this one needs no index.
 */
import { View } from "react-native";
import { glowLook } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { Awaiting, CardFoot, CardHead, Speed } from "./card-parts";
import { ResultText } from "./ResultText";
import type { Exchange } from "./use-exchange";
import { TRANSLATE } from "./writer-tools";

const TRANSLATE_DEMO = {
  quote: "“Awaiting your draft...”",
  lede: "Your phrase will be translated to sound genuinely native and casual, preserving your natural cadence and voice.",
};

export function TranslationCard({ exchange }: { exchange: Exchange }) {
  const { busy, results, copied } = exchange;
  // With no result this is "", which brings up the empty state and disables the copy button.
  const text = results[0]?.text ?? "";
  // The hook gets the translation alone, so the waiting word is never passed on to be announced.
  useArrivalAnnounced(text);
  return (
    <View style={glowLook.card}>
      <CardHead icon={icons.book} title="TRANSLATION PREVIEW">
        <LineIcon path={icons.chevron} size={16} color={TRANSLATE.accent} />
      </CardHead>
      {busy || text ? (
        <ResultText text={busy ? "Translating…" : text} />
      ) : (
        <Awaiting {...TRANSLATE_DEMO} />
      )}
      <CardFoot>
        <Speed />
        <IconButton
          label={copied ? "Copied" : "Copy translation"}
          icon={icons.copy}
          disabled={!text}
          pressScale={0.9}
          onPress={() => exchange.copy(text)}
        />
      </CardFoot>
    </View>
  );
}
