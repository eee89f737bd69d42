/*
 * Shows what came back for a draft in one card: the verdict as the quote, a rewritten version
 * under it, two tiles and a copy button. `readAudit` sorts the exchange into a verdict and
 * versions; the card then settles on one version, and that choice feeds the text shown, the
 * announcement and what is copied. Until there is a result, sample texts fill the same places.
 */
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { useBeginning } from "../../ui/use-beginning";
import { Awaiting, CardFoot, CardHead } from "./card-parts";
import { readAudit } from "./read-audit";
import type { Exchange } from "./use-exchange";
import { DETECT } from "./writer-tools";

const DETECT_DEMO = {
  quote: "Awaiting your draft...",
  lede: "Your text will be analyzed for AI cadence, repetitive syntax, and unnatural vocabulary—showing you exactly what to soften right here.",
  perplexity: "-- % clean",
  archetype: "Unanalyzed",
  telemetry: "0.2s on-device inference",
};

interface AuditCardProps {
  exchange: Exchange;
  /** Names the score where there is no softer line to speak of. */
  wantsScore: boolean;
}

/** The verdict on a draft, with the versions that read less like an assistant's below it. */
export function AuditCard({ exchange, wantsScore }: AuditCardProps) {
  const { busy, results, shown, copied } = exchange;
  const { verdict, natural, softer, alternatives } = readAudit(exchange);
  const hasResult = results.length > 0;
  // An index with no alternative, or an empty text, falls through to `natural` and then to
  // `softer`.
  const version = alternatives[shown] || natural || softer;
  // With only a verdict back, the verdict itself is copied; before any result the empty text keeps
  // the copy button disabled.
  const toCopy = hasResult ? version || verdict : "";
  useArrivalAnnounced(hasResult ? verdict : "");
  // Passes an empty text when the version repeats the verdict, which the line above has already
  // handed over.
  useArrivalAnnounced(hasResult && version !== verdict ? version : "");
  const archetype = softer ? "Softer ready" : wantsScore ? "Robot score" : "Audited";

  // `hasResult` is asked before `busy`, so "Checking…" shows only while no results are held. The
  // cycle button has a handler only from two alternatives on, as a single one has nothing to
  // change places with.
  return (
    <View style={glowLook.card}>
      <CardHead icon={icons.radar} title="AI AUDIT PREVIEW">
        <IconButton
          label="Cycle rewrite"
          icon={icons.upDown}
          onPress={
            alternatives.length > 1 ? () => exchange.showNext(alternatives.length) : undefined
          }
        />
      </CardHead>
      <Awaiting
        quote={hasResult ? verdict : busy ? "Checking…" : `"${DETECT_DEMO.quote}"`}
        lede={version || DETECT_DEMO.lede}
      />
      <View style={styles.tiles}>
        <Tile label="Perplexity index" value={natural ? "Softened" : DETECT_DEMO.perplexity} />
        <Tile label="Tone archetype" value={hasResult ? archetype : DETECT_DEMO.archetype} />
      </View>
      <CardFoot dot={DETECT.accent}>
        <Text style={styles.speed}>
          <Text style={[glowText.caption, glowText.capitals]}>{DETECT_DEMO.telemetry}</Text>{" "}
          <Text style={glowText.caption}>• zero lag</Text>
        </Text>
        <IconButton
          label={copied ? "Copied" : "Copy"}
          icon={icons.copy}
          disabled={!toCopy}
          onPress={() => exchange.copy(toCopy)}
        />
      </CardFoot>
    </View>
  );
}

function Tile({ label, value }: { label: string; value: string }) {
  const half = useBeginning(100);
  return (
    <View style={[half, styles.tile]}>
      <Text style={[glowText.caption, glowText.capitals]}>{label}</Text>
      <Text numberOfLines={2} style={glowText.label}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  tile: { gap: 4, padding: 12, borderRadius: 16, backgroundColor: homeOnGlow.chip },
  speed: { flex: 1, lineHeight: 16 },
});
