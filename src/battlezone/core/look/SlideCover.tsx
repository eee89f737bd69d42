import { type ReactNode, useLayoutEffect, useState } from "react";
import { Animated, Dimensions, StyleSheet, useAnimatedValue, View } from "react-native";
import { nativeDriver } from "../../../platform/drawing/animation";
import { HOME_GLOW_CANVAS } from "../../../ui/glow/glow";
import { HomeGlowFill } from "../../../ui/glow/HomeGlowFill";
import { useRowPause } from "../../../ui/press-pause";
import { useReduceMotion } from "../../../ui/reduce-motion";
import { OnScreen, useOnScreen } from "../on-screen";
import { CLOSE_MS, easeOut, SLIDE_MS } from "./slide-motion";

/** Slides over everything, and out again with what it last showed. Null closes it. */
export function SlideCover({ children }: { children: ReactNode }) {
  const isOpen = children !== null;
  const [kept, setKept] = useState(children);
  if (isOpen && kept !== children) setKept(children);
  const lessMotion = useReduceMotion();
  const isOnScreen = useOnScreen();
  const isResting = useRowPause(isOpen ? ["cover"] : []);
  const offset = useAnimatedValue(Dimensions.get("window").width);

  useLayoutEffect(() => {
    const { width } = Dimensions.get("window");
    const slide = Animated.timing(offset, {
      toValue: isOpen ? 0 : width,
      duration: lessMotion ? 0 : isOpen ? SLIDE_MS : CLOSE_MS,
      easing: easeOut,
      useNativeDriver: nativeDriver,
    });
    slide.start(({ finished }) => {
      if (finished && !isOpen) setKept(null);
    });
    return () => slide.stop();
  }, [isOpen, lessMotion, offset]);

  return (
    <>
      {(isOpen || kept !== null) && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            styles.cover,
            { transform: [{ translateX: offset }], pointerEvents: isOpen ? "auto" : "none" },
          ]}
        >
          <HomeGlowFill force />
          {/* From the moment it begins to close, its camera and microphone rest. */}
          <OnScreen value={isOnScreen && isOpen}>{isOpen ? children : kept}</OnScreen>
        </Animated.View>
      )}
      {/* Takes the second tap on what closed it, which would press what lay below. */}
      {isResting && !isOpen && <View style={StyleSheet.absoluteFill} />}
    </>
  );
}

const styles = StyleSheet.create({
  cover: { overflow: "hidden", backgroundColor: HOME_GLOW_CANVAS },
});
