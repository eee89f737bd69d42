import { ScrollView, StyleSheet } from "react-native";
import { ShareReelCard, type ShareReelItem } from "./ShareReelCard";

/** Recent things side by side. Its head, which folds it, and the pictures aren't built yet. */
export function RecentShareReelRail({ items }: { items: ShareReelItem[] }) {
  if (items.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {items.map((item) => (
        <ShareReelCard key={item.id} {...item} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ strip: { gap: 12 } });
