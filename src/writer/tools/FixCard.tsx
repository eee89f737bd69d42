/*
 * Sets a draft against its corrected version, with one button to copy the version and one to get
 * another. `sent` is the draft that was asked about, and `shown` picks one of `results`. With no
 * result at that index a sample pair stands in, and it can be copied like a real result.
 */
import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { ResultText } from "./ResultText";
import type { Exchange } from "./use-exchange";
import { FIX } from "./writer-tools";

/** Shows what the tool does until there is a draft of the user's own. */
const FIX_DEMO = {
  original: "hey wyd u free tonight or what",
  polished: "Hey! What are you up to tonight? Free to grab a drink?",
  punchier: "98% punchier",
  toneLabel: "casual",
};

interface FixCardProps {
  exchange: Exchange;
  /** The chosen one, for results that don't name theirs. */
  tone: string;
}

/** A draft and what became of it, one above the other. */
export function FixCard({ exchange, tone }: FixCardProps) {
  const { busy, sent, results, shown } = exchange;
  const result = results[shown];
  useArrivalAnnounced(result?.text ?? "");
  // Goes by the result and not by its text, so an empty answer stays empty instead of bringing the
  // sample back; it then shows as a dash and can't be copied.
  const polished = result ? result.text : FIX_DEMO.polished;
  // Off while a request runs, because the card then reads "Fixing…" and not the text that would be
  // copied.
  const canCopy = !busy && polished !== "";

  // The original is `sent`, so typing after the request doesn't alter the comparison. The second
  // button steps through the results from two on; with one or none there is nothing to step to, so
  // it sends again.
  return (
    <View style={glowLook.card}>
      <View style={glowLook.wrap}>
        <Dot size={8} color="#34D399" />
        <Text style={[styles.caption, styles.first]}>Live Comparison</Text>
        <Text style={glowText.caption}>{FIX_DEMO.punchier}</Text>
      </View>
      <Text style={styles.caption}>Original input</Text>
      <Text style={styles.original}>{result ? `"${sent}"` : FIX_DEMO.original}</Text>
      <View style={glowLook.wrap}>
        <Text style={[styles.caption, styles.first, styles.accent]}>Polished result ✨</Text>
        <Text style={styles.tone}>tone: {result ? result.tone || tone : FIX_DEMO.toneLabel}</Text>
      </View>
      <ResultText text={busy ? "Fixing…" : result ? quoted(polished) : polished} />
      <View style={glowLook.row}>
        <GlowButton
          label={exchange.copied ? "Copied" : "Tap to Copy"}
          tone="bright"
          icon={icons.copy}
          disabled={!canCopy}
          onPress={() => exchange.copy(polished)}
          style={styles.grow}
        />
        <IconButton
          label="Regenerate with other tone"
          icon={icons.again}
          disabled={busy}
          onPress={() =>
            results.length > 1 ? exchange.showNext(results.length) : exchange.sendAgain()
          }
        />
      </View>
    </View>
  );
}

/**
 * The quotation marks are for display only: the copy button passes on the bare text.
 */
const quoted = (text: string) => (text ? `"${text}"` : "—");

const styles = StyleSheet.create({
  // What has no room beside the label goes below it.
  first: { flexGrow: 1 },
  tone: { ...glowText.caption, flexShrink: 1 },
  grow: { flex: 1 },
  caption: { ...glowText.caption, ...glowText.capitals },
  accent: { color: FIX.accent },
  original: {
    ...glowText.lede,
    ...italicFace(),
    textDecorationLine: "line-through",
    textDecorationColor: "#FF7A90",
  },
});
