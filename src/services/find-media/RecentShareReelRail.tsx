import { type ReactNode, useState } from "react";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Lede } from "../../ui/glow/Lede";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Rows } from "../../ui/Rows";
import { Text } from "../../ui/text";
import { ShareReelCard, type ShareReelItem } from "./ShareReelCard";

interface RecentShareReelRailProps {
  items: ShareReelItem[];
  title?: string;
  initiallyCollapsed?: boolean;
  style?: StyleProp<ViewStyle>;
  /** With margins of its own, and parted from what follows. */
  compact?: boolean;
  /** Below the head, at its end. */
  headAside?: ReactNode;
  /** Without it, an empty rail doesn't show at all. */
  emptyLabel?: string;
  /** The cards alone, for a section that has its own head. */
  headless?: boolean;
}

/** Recent things side by side, under a head that folds them away. */
export function RecentShareReelRail({
  items,
  title = "Recently shared",
  initiallyCollapsed = false,
  style,
  compact = false,
  headAside,
  emptyLabel = "",
  headless = false,
}: RecentShareReelRailProps) {
  const [isOpen, setOpen] = useState(!initiallyCollapsed);
  const isEmpty = items.length === 0;
  if (isEmpty && (headless || !emptyLabel)) return null;
  if (headless) return <Strip items={items} />;

  return (
    <View style={[styles.section, compact && styles.compact, style]}>
      {isEmpty ? (
        <>
          <CountedHeading title={title} />
          <Lede text={emptyLabel} />
        </>
      ) : (
        <>
          <CalmButton
            aria-label={`${isOpen ? "Hide" : "Show"} ${title}`}
            aria-valuetext={`${items.length}`}
            aria-expanded={isOpen}
            onPress={() => setOpen(!isOpen)}
            style={styles.head}
          >
            <CountedHeading title={title} count={items.length} />
            <View style={styles.fold}>
              <Text style={glowText.caption}>{isOpen ? "Hide" : "Show"}</Text>
              <LineIcon path={isOpen ? icons.up : icons.down} size={14} color={homeOnGlow.muted} />
            </View>
          </CalmButton>
          {headAside && <View style={styles.aside}>{headAside}</View>}
          {isOpen && <Strip items={items} />}
        </>
      )}
    </View>
  );
}

function Strip({ items }: { items: ShareReelItem[] }) {
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      style={styles.scroll}
    >
      <Rows style={styles.strip}>
        {items.map((item) => (
          <ShareReelCard key={item.id} {...item} />
        ))}
      </Rows>
    </ScrollView>
  );
}

/** The margin of pages on the glow. */
const EDGE = 20;

const styles = StyleSheet.create({
  section: { gap: 10 },
  compact: {
    paddingHorizontal: EDGE,
    paddingBottom: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: homeOnGlow.line,
  },
  head: { ...glowLook.wrap, minHeight: 44 },
  fold: { ...glowLook.row, ...glowLook.tag, alignSelf: "center", gap: 4, marginStart: "auto" },
  aside: { alignSelf: "flex-end" },
  // From edge to edge of the page, with room for the shadows.
  scroll: { flexGrow: 0, marginHorizontal: -EDGE, marginBottom: -16 },
  strip: { flexDirection: "row", gap: 12, paddingHorizontal: EDGE, paddingBottom: 16 },
});
