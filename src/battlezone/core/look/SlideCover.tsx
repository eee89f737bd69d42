import { type ReactNode, useLayoutEffect, useState } from "react";
import { Animated, Dimensions, StyleSheet, useAnimatedValue, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { nativeDriver } from "../../../platform/drawing/animation";
import { Beneath } from "../../../platform/drawing/beneath";
import { HOME_GLOW_CANVAS } from "../../../ui/glow/glow";
import { HomeGlowFill } from "../../../ui/glow/HomeGlowFill";
import { Hush } from "../../../ui/Hush";
import { OnScreen } from "../../../ui/on-screen";
import { useReduceMotion } from "../../../ui/reduce-motion";
import { useSideBar } from "../../../ui/use-side-bar";
import { CLOSE_MS, easeOut, SLIDE_MS } from "./slide-motion";

interface SlideCoverProps {
  /** What slides over the page, and out again as it last was. Null closes it. */
  cover: ReactNode;
  /** The page. Nobody reaches it while it is covered. */
  children?: ReactNode;
}

/** A page, and what slides over all of it. */
export function SlideCover({ cover, children }: SlideCoverProps) {
  const isOpen = cover !== null;
  const [kept, setKept] = useState(cover);
  if (isOpen && kept !== cover) setKept(cover);
  /** The page is out of sight. */
  const [hasArrived, setArrived] = useState(false);
  if (!isOpen && hasArrived) setArrived(false);
  const lessMotion = useReduceMotion();
  const offset = useAnimatedValue(Dimensions.get("window").width);
  const { top } = useSafeAreaInsets();
  const side = useSideBar();

  useLayoutEffect(() => {
    const { width } = Dimensions.get("window");
    const slide = Animated.timing(offset, {
      toValue: isOpen ? 0 : width,
      duration: lessMotion ? 0 : isOpen ? SLIDE_MS : CLOSE_MS,
      easing: easeOut,
      useNativeDriver: nativeDriver,
    });
    slide.start(({ finished }) => {
      if (finished && isOpen) setArrived(true);
      else if (finished) setKept(null);
    });
    return () => slide.stop();
  }, [isOpen, lessMotion, offset]);

  return (
    <>
      <Beneath isCovered={isOpen} isUnseen={hasArrived}>
        <Hush isHidden={isOpen}>{children}</Hush>
      </Beneath>
      {(isOpen || kept !== null) && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            styles.cover,
            { transform: [{ translateX: offset }], pointerEvents: isOpen ? "auto" : "none" },
          ]}
        >
          {/* Where the app's own lies, which goes on beneath the phone's bars. */}
          <View style={[StyleSheet.absoluteFill, { top: -top, left: -side }]}>
            <HomeGlowFill force />
          </View>
          {/* From the moment it begins to close, its camera and microphone rest. */}
          <OnScreen value={isOpen}>
            <Hush isHidden={!isOpen}>{isOpen ? cover : kept}</Hush>
          </OnScreen>
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  cover: { overflow: "hidden", backgroundColor: HOME_GLOW_CANVAS },
});
