import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { BackButton } from "../../ui/HeaderRow";
import { icons } from "../../ui/icons";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { PageTitle } from "../../ui/PageTitle";
import { Text } from "../../ui/text";

interface SearchHeaderProps {
  title: string;
  isFieldOpen: boolean;
  /** From A to Z, rather than in the order of the search. */
  isSorted: boolean;
  onBack: () => void;
  onToggleField: () => void;
  onToggleSorted: () => void;
}

export function SearchHeader(props: SearchHeaderProps) {
  const { title, isFieldOpen, isSorted, onBack, onToggleField, onToggleSorted } = props;
  return (
    <View style={styles.header}>
      <BackButton label="Go back" edge={homeOnGlow.chipLine} pressScale={0.94} onPress={onBack} />
      <View style={styles.names}>
        <View style={styles.line}>
          <PageTitle numberOfLines={1} style={styles.title}>
            {title.split(/\s/)[0] || "Search"}
          </PageTitle>
          <Text style={styles.find}>find</Text>
          <Dot />
        </View>
        <View style={glowLook.row}>
          <View style={styles.place}>
            <Dot color={homeLook.emerald} />
            <Text style={styles.placeText}>local index</Text>
          </View>
          <IconButton
            label={isFieldOpen ? "Search field" : "Search"}
            icon={icons.search}
            expanded={isFieldOpen}
            pressScale={0.94}
            onPress={onToggleField}
          />
        </View>
      </View>
      <GlowButton
        label={isSorted ? "A–Z" : "FILTER"}
        aria-label={isSorted ? "Sort by recent" : "Sort A to Z"}
        aria-selected={isSorted}
        tone={isSorted ? "bright" : "quiet"}
        icon={icons.sliders}
        pressScale={0.94}
        onPress={onToggleSorted}
        style={styles.sort}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    ...glowLook.row,
    // In large text the button at the end goes below the title.
    flexWrap: "wrap",
    justifyContent: "flex-end",
    alignItems: "flex-start",
    gap: 10,
    paddingHorizontal: 20,
    paddingTop: 12,
    paddingBottom: 8,
  },
  names: { flexGrow: 1, flexShrink: 1, flexBasis: 150, minWidth: 0, gap: 6 },
  line: { flexDirection: "row", alignItems: "baseline", gap: 6 },
  title: { ...glowText.headline, flexShrink: 1 },
  find: { ...glowText.title, ...italicFace() },
  place: { ...glowLook.row, ...glowLook.badge, flexShrink: 1, gap: 4, paddingHorizontal: 8 },
  sort: { paddingHorizontal: 12 },
  placeText: { ...glowText.caption, ...glowText.capitals, flexShrink: 1, letterSpacing: 0 },
});
