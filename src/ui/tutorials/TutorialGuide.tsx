import { type ComponentProps, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Story } from "./story";
import { TutorialStory } from "./TutorialStory";
import { bannerSeenCached } from "./tutorial-memory";

interface TutorialGuideProps
  extends Omit<ComponentProps<typeof TutorialStory>, "story" | "bannerStyle"> {
  /** Null where there is none to tell. */
  story: Story | null;
  /** What follows is a card that leaves its corners free. */
  isOnCard?: boolean;
  /** What follows on it. */
  children?: ReactNode;
}

/** A story's banner at the top of what it explains. Folded, it takes no row of its own from that. */
export function TutorialGuide(props: TutorialGuideProps) {
  const { isOnCard = false, children, story, onFold, ...player } = props;
  const [isFolded, setFolded] = useState(false);
  return (
    <View style={styles.guide}>
      {story && (
        <TutorialStory
          // It may have been folded on another page.
          key={`${story.id} ${bannerSeenCached(story.id) === true}`}
          {...player}
          story={story}
          bannerStyle={isFolded && [styles.mark, isOnCard && styles.inCorner]}
          onFold={(folded) => {
            setFolded(folded);
            onFold?.(folded);
          }}
        />
      )}
      {children && (
        <View style={[styles.next, isFolded && story && !isOnCard && styles.beside]}>
          {children}
        </View>
      )}
    </View>
  );
}

const MARK = 44;

const styles = StyleSheet.create({
  guide: { gap: 12 },
  // As wide as the page: that is how wide it unfolds.
  mark: { position: "absolute", top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: "box-none" },
  inCorner: { top: 12, left: 12 },
  next: { gap: 24 },
  beside: { justifyContent: "center", minHeight: MARK, marginLeft: MARK + 8 },
});
