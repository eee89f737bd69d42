import type { ReactNode } from "react";
import {
  Animated,
  type ImageSourcePropType,
  type ScaledSize,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { RestingView } from "../../platform/drawing/resting-view";
import { Modal } from "../dialog";
import { useReduceMotion } from "../reduce-motion";
import { Still } from "./Still";
import { useMorph } from "./use-morph";

/** Where a banner's face lies in the window. */
export interface BannerFrame {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface StoryFrameProps {
  open: boolean;
  /** What the story is called. */
  title: string;
  /** A layer over the parent view, not a window of its own. */
  inline: boolean;
  /** The banner that the story grows out of and shrinks into. */
  frame: BannerFrame | null;
  /** What shows on the way. Without it, or without a banner, the story comes and goes at once. */
  cover?: ImageSourcePropType;
  onClose?: () => void;
  children: ReactNode;
}

export function StoryFrame({
  open,
  title,
  inline,
  frame,
  cover,
  onClose,
  children,
}: StoryFrameProps) {
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const reduceMotion = useReduceMotion();
  const measured =
    frame && Math.min(frame.width, frame.height, window.width, window.height) > 0 ? frame : null;
  const { phase, value } = useMorph(open, reduceMotion || !measured || !cover);
  if (phase === "closed") return null;

  const moving = phase !== "open";
  const stage = (
    <>
      <RestingView isResting={!open} style={[styles.stage, moving && styles.unseen]}>
        {children}
      </RestingView>
      {moving && measured && cover ? (
        <Animated.View style={[styles.veil, between(measured, window, value)]}>
          <Still source={cover} />
        </Animated.View>
      ) : null}
    </>
  );
  if (inline) {
    // Covers the bands beside the safe area too.
    const bleed = { top: -insets.top, bottom: -insets.bottom };
    return <View style={[styles.layer, bleed]}>{stage}</View>;
  }
  return (
    <Modal transparent aria-label={title} onRequestClose={onClose}>
      {stage}
    </Modal>
  );
}

/** The place of the cover on its way from the banner to the full window. */
function between(banner: BannerFrame, window: ScaledSize, value: Animated.Value) {
  const run = (from: number, to: number) =>
    value.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return {
    left: run(banner.x, 0),
    top: run(banner.y, 0),
    width: run(banner.width, window.width),
    height: run(banner.height, window.height),
    borderRadius: run(22, 0),
  };
}

const styles = StyleSheet.create({
  layer: { position: "absolute", left: 0, right: 0, zIndex: 50, elevation: 50 },
  stage: { flex: 1, backgroundColor: "#000000" },
  // On the way there is one picture of the slide: its cover.
  unseen: { opacity: 0 },
  veil: {
    position: "absolute",
    overflow: "hidden",
    backgroundColor: "#000000",
    pointerEvents: "none",
  },
});
