import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { briefNews } from "../platform/brief-news";
import { useStore } from "../platform/store";
import { homeOnGlow } from "./glow/glow";
import { glowText } from "./glow/glow-look";
import { useIsBelow } from "./Hush";
import { homeSoftShadow } from "./look/shadows";
import { NewsText } from "./NewsText";

/**
 * What `tellBriefly` says. It floats below the page's header, as people type and press at its foot, moves nothing,
 * and takes no touches.
 */
export function BriefNewsNote() {
  const news = useStore(briefNews);
  const isBelow = useIsBelow();
  const { top } = useSafeAreaInsets();
  if (!news || isBelow) return null;
  return (
    <View style={[styles.line, { top: top + HEADER }]}>
      <View style={styles.note}>
        <NewsText key={news.at} role="status" numberOfLines={3} style={styles.words}>
          {news.words}
        </NewsText>
      </View>
    </View>
  );
}

const HEADER = 72;

const styles = StyleSheet.create({
  line: {
    position: "absolute",
    start: 24,
    end: 24,
    alignItems: "center",
    pointerEvents: "none",
  },
  // Light, as nothing else is that lies there to be read.
  note: {
    ...homeSoftShadow,
    maxWidth: 420,
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 22,
    backgroundColor: homeOnGlow.ink,
  },
  words: { ...glowText.label, color: homeOnGlow.plate, textAlign: "center" },
});
