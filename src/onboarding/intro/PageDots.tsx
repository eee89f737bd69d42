import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";

interface PageDotsProps {
  /** What the pages are called. */
  labels: string[];
  page: number;
  onPage: (page: number) => void;
}

export function PageDots({ labels, page, onPage }: PageDotsProps) {
  return (
    <View role="tablist" style={styles.dots}>
      {labels.map((label, i) => (
        <CalmButton
          key={label}
          role="tab"
          aria-label={label}
          aria-selected={i === page}
          hitSlop={6}
          onPress={() => onPage(i)}
          style={[styles.dot, i === page && styles.current]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row", justifyContent: "center", gap: 12 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: homeOnGlow.chipLine },
  current: { width: 24, backgroundColor: homeOnGlow.ink },
});
