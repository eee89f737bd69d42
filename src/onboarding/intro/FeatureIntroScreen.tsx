import { useDeferredValue, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GlowButton } from "../../ui/glow/GlowButton";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { useReduceMotion } from "../../ui/reduce-motion";
import { FEATURE_INTRO, type IntroEntry } from "./feature-intro";
import { IntroHeader } from "./IntroHeader";
import { IntroPage } from "./IntroPage";
import { PageDots } from "./PageDots";
import { usePager } from "./use-pager";
import { useFullWidth } from "./use-size";

const KICKERS = FEATURE_INTRO.map(({ kicker }) => kicker);

/** What the app does, in five pages, before anybody signs in. */
export function FeatureIntroScreen({ onDone }: { onDone: () => void }) {
  const insets = useSafeAreaInsets();
  const reduceMotion = useReduceMotion();
  const [width, measureWidth] = useFullWidth();
  const { page, goTo, pagerProps } = usePager(FEATURE_INTRO.length, width, !reduceMotion);
  // The first page shows before the others are drawn.
  const shown = useDeferredValue<readonly IntroEntry[]>(FEATURE_INTRO, FEATURE_INTRO.slice(0, 1));
  const isDone = useRef(false);
  // The screen stays until the app has kept that it was seen: a second press must not count.
  const finish = () => {
    if (!isDone.current) onDone();
    isDone.current = true;
  };
  const isLast = page === FEATURE_INTRO.length - 1;
  // The app ends at the phone's own bars already, which can be narrow.
  const edges = {
    paddingTop: Math.max(0, EDGE - insets.top),
    paddingBottom: Math.max(0, EDGE - insets.bottom),
  };
  const mainLabel = isLast ? "Get started" : "Next";

  return (
    <>
      <HomeGlowFill />
      {/* Scrolls only where the window is too low for a page. */}
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={[styles.screen, edges]}>
        <IntroHeader counter={`${page + 1} of ${FEATURE_INTRO.length}`} onSkip={finish} />
        <View style={styles.stage} onLayout={measureWidth}>
          <ScrollView
            {...pagerProps}
            // Beside the layout, or the pages would hold the room that they were measured by.
            style={StyleSheet.absoluteFill}
            horizontal
            pagingEnabled
            disableIntervalMomentum
            decelerationRate="fast"
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={32}
          >
            {shown.map((entry, i) => (
              <IntroPage
                key={entry.id}
                entry={entry}
                width={width}
                active={i === page}
                reduceMotion={reduceMotion}
              />
            ))}
          </ScrollView>
        </View>
        <PageDots labels={KICKERS} page={page} onPage={goTo} />
        <GlowButton
          large
          tone="bright"
          label={mainLabel}
          onPress={isLast ? finish : () => goTo(page + 1)}
          style={styles.button}
        />
      </ScrollView>
    </>
  );
}

const EDGE = 16;

const styles = StyleSheet.create({
  screen: { flexGrow: 1, gap: 16 },
  stage: { flex: 1, minHeight: 280 },
  button: { marginHorizontal: 16 },
});
