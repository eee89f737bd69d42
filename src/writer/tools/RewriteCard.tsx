/*
 * Shows the rewritten draft in a card, with buttons to copy it and to step on to another rewrite.
 * RewriteCard draws the decorated frame, and Rewritten picks what stands inside it from the
 * exchange: a waiting word, the empty state, or the text with its buttons.
 */
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { Awaiting, CardFoot, Speed } from "./card-parts";
import { ResultText } from "./ResultText";
import type { Exchange } from "./use-exchange";

export function RewriteCard({ exchange }: { exchange: Exchange }) {
  return (
    <View style={[glowLook.card, styles.card]}>
      <View style={styles.picture}>
        <LineIcon path={icons.pencil} size={120} color={homeOnGlow.line} />
      </View>
      <LineIcon path={icons.book} size={18} color={homeOnGlow.muted} />
      <Rewritten exchange={exchange} />
      <CardFoot>
        <Speed />
      </CardFoot>
    </View>
  );
}

function Rewritten({ exchange }: { exchange: Exchange }) {
  const { busy, results, shown, copied } = exchange;
  // A missing result and an empty text both become "", so both end in the empty state further
  // down.
  const text = results[shown]?.text ?? "";
  // Stays above the returns, as a hook must run at every render.
  useArrivalAnnounced(text);
  if (busy) return <ResultText text="Rewriting…" />;
  if (!text) {
    return (
      <Awaiting
        quote={'"Awaiting your draft..."'}
        lede="Your tightened, high-impact phrasing will materialize right here in crisp typography."
      />
    );
  }
  return (
    <>
      <ResultText text={text} />
      <View style={glowLook.row}>
        <GlowButton
          label={copied ? "Copied" : "Copy"}
          tone="bright"
          icon={icons.copy}
          onPress={() => exchange.copy(text)}
        />
        {results.length > 1 && (
          <GlowButton
            label="Next"
            aria-label="Next rewrite"
            onPress={() => exchange.showNext(results.length)}
          />
        )}
      </View>
    </>
  );
}

/**
 * The pencil is taken out of the layout, so the text is placed as if it were not there. It hangs
 * 18 over the top right corner, and the card's hidden overflow cuts that part off.
 */
const styles = StyleSheet.create({
  card: { overflow: "hidden" },
  picture: { position: "absolute", top: -18, right: -18 },
});
