import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { restOfRow } from "../../ui/use-beginning";
import { detailLook } from "./detail-look";
import type { FindDetailModel } from "./find-detail-model";

/** Where a find lies, since when, and who sees it. */
export function TitleLine({ model }: { model: FindDetailModel }) {
  const { shelfLabel, when, published } = model;
  return (
    <View style={styles.line}>
      <Text style={styles.place}>
        {[`In ${shelfLabel}`, when && `Saved ${when}`].filter(Boolean).join(" · ")}
      </Text>
      <View
        accessible
        aria-label={published ? "Others can see this" : "Only you can see this"}
        style={detailLook.chip}
      >
        <Text style={detailLook.chipText}>{published ? "Shared" : "Only you"}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a plate: the glow behind the page may be bright here.
  line: { ...glowLook.row, ...glowLook.plate, alignSelf: "stretch", flexWrap: "wrap" },
  place: { ...glowText.label, ...restOfRow },
});
