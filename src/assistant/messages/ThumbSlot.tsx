import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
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
  const [state, setState] = useState<"loading" | "ready" | "missing">("loading");
  if (!card.image || !cardHasImage(card) || state === "missing") return null;
  return (
    <View
      aria-hidden
      style={[styles.slot, styles[frame], state === "ready" ? SIZES[frame] : styles.probe]}
    >
      <CardThumb
        image={card.image}
        size={SIZES[frame]}
        onReady={() => setState("ready")}
        onMissing={() => setState("missing")}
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
