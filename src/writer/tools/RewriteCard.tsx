import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { writerLook } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { Awaiting, CardFoot, SPEED } from "./card-parts";
import type { Exchange } from "./use-exchange";

export function RewriteCard({ exchange }: { exchange: Exchange }) {
  return (
    <View style={[writerLook.card, styles.card]}>
      <View style={styles.picture}>
        <LineIcon path={icons.pencil} size={120} color={homeOnGlow.line} />
      </View>
      <LineIcon path={icons.book} size={18} color={homeOnGlow.muted} />
      <Rewritten exchange={exchange} />
      <CardFoot>
        <Text style={writerLook.caption}>{SPEED}</Text>
      </CardFoot>
    </View>
  );
}

function Rewritten({ exchange }: { exchange: Exchange }) {
  const { busy, results, shown, copied } = exchange;
  const text = results[shown]?.text ?? "";
  if (busy) return <Text style={writerLook.result}>Rewriting…</Text>;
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
      <Text style={writerLook.result}>{text}</Text>
      <View style={writerLook.row}>
        <CalmButton
          onPress={() => exchange.copy(text)}
          style={[writerLook.pill, writerLook.bright]}
        >
          <LineIcon path={icons.copy} size={16} color={homeOnGlow.plate} />
          <Text style={[writerLook.label, writerLook.onBright]}>{copied ? "Copied" : "Copy"}</Text>
        </CalmButton>
        {results.length > 1 && (
          <CalmButton
            aria-label="Next rewrite"
            onPress={() => exchange.showNext(results.length)}
            style={writerLook.pill}
          >
            <Text style={writerLook.label}>Next</Text>
          </CalmButton>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { overflow: "hidden" },
  picture: { position: "absolute", top: -18, right: -18 },
});
