import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { useMissing } from "../../ui/use-missing";
import { cardHasImage } from "../reply/reply-cards";
import type { ReplyCard } from "../types";
import { CardThumb } from "./CardThumb";

const SIZES = {
  /** As wide as the card between its edges. */
  card: { width: 174, height: 96 },
  row: { width: 44, height: 44 },
};

interface ThumbSlotProps {
  card: ReplyCard;
  frame: keyof typeof SIZES;
}

/** A card's picture. It takes room from the moment that there is one. */
export function ThumbSlot({ card, frame }: ThumbSlotProps) {
  const [isReady, setReady] = useState(false);
  const { isMissing, miss } = useMissing();
  const { image } = card;
  if (!image || !cardHasImage(card) || isMissing(image)) return null;
  return (
    <View aria-hidden style={[styles.slot, styles[frame], isReady ? SIZES[frame] : styles.probe]}>
      <CardThumb
        image={image}
        size={SIZES[frame]}
        onReady={() => setReady(true)}
        onMissing={() => miss(image)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  slot: {
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: homeOnGlow.chip,
  },
  card: { borderRadius: 19 },
  row: { borderRadius: 12 },
  // Pictures load only where they are drawn.
  probe: { position: "absolute", width: 1, height: 1, opacity: 0 },
});
