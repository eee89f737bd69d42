import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { briefNews } from "../platform/brief-news";
import { keyboardHeight } from "../platform/keyboard";
import { useStore } from "../platform/store";
import { homeOnGlow } from "./glow/glow";
import { glowText } from "./glow/glow-look";
import { useIsBelow } from "./Hush";
import { PLACE_BAR_ROOM } from "./look/metrics";
import { homeSoftShadow } from "./look/shadows";
import { NewsText } from "./NewsText";

interface BriefNewsNoteProps {
  /** Above a card at the foot of the screen. */
  isAtTop?: boolean;
}

/** What `tellBriefly` says. It floats, moves nothing, and takes no touches. */
export function BriefNewsNote({ isAtTop = false }: BriefNewsNoteProps) {
  const news = useStore(briefNews);
  const isBelow = useIsBelow();
  const keyboard = useStore(keyboardHeight);
  const { top, bottom } = useSafeAreaInsets();
  if (!news || isBelow) return null;
  const place = isAtTop
    ? { top: top + EDGE }
    : { bottom: Math.max(keyboard - bottom, 0) + PLACE_BAR_ROOM + EDGE };
  return (
    <View style={[styles.line, place]}>
      <View style={styles.note}>
        <NewsText key={news.at} role="status" numberOfLines={3} style={styles.words}>
          {news.words}
        </NewsText>
      </View>
    </View>
  );
}

const EDGE = 12;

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
