import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { detailIcons } from "./detail-icons";
import { detailLook, markInk } from "./detail-look";
import type { FindDetailModel } from "./find-detail-model";
import { SectionCard } from "./SectionCard";

function summaryState({ synced, summary, sourceCaption }: FindDetailModel): string {
  if (!synced) return "Reading…";
  return summary || sourceCaption ? "Ready" : "Waiting";
}

/** How far the app has come with a find, and who sees it. */
export const StandingCard = ({ model }: { model: FindDetailModel }) => (
  <SectionCard
    heading="On this phone"
    icon={detailIcons.tree}
    side={
      <View style={detailLook.chip}>
        <Text style={detailLook.chipText}>{model.published ? "Shared" : "Private"}</Text>
      </View>
    }
  >
    <View style={styles.cells}>
      <Cell
        icon={detailIcons.movie}
        label="Preview"
        state={model.imageUrl ? "Saved" : "None yet"}
      />
      <Cell icon={detailIcons.sparkle} label="Summary" state={summaryState(model)} />
      <Cell icon={detailIcons.folder} label="Collection" state={model.shelfLabel} />
    </View>
  </SectionCard>
);

function Cell({ icon, label, state }: { icon: string; label: string; state: string }) {
  const width = useBeginning(76);
  return (
    <View accessible aria-label={`${label}: ${state}`} style={[styles.cell, width]}>
      <LineIcon path={icon} size={18} color={markInk(icon)} />
      <Text numberOfLines={1} style={glowText.caption}>
        {label}
      </Text>
      <Text numberOfLines={1} style={glowText.label}>
        {state}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  cell: {
    gap: 4,
    paddingHorizontal: 7,
    paddingVertical: 10,
    borderRadius: 16,
    backgroundColor: homeOnGlow.chip,
  },
});
