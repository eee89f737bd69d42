import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow";
import { ScalePressable } from "../../ui/ScalePressable";

interface PageDotsProps {
  /** What the pages are called. */
  labels: string[];
  page: number;
  reduceMotion: boolean;
  onPage: (page: number) => void;
}

export function PageDots({ labels, page, reduceMotion, onPage }: PageDotsProps) {
  return (
    <View role="tablist" style={styles.dots}>
      {labels.map((label, i) => (
        <ScalePressable
          key={label}
          role="tab"
          aria-label={label}
          aria-selected={i === page}
          hitSlop={6}
          static={reduceMotion}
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
