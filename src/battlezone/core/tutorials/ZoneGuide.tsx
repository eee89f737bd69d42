import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { IsCovered } from "../../../ui/PageLayer";
import { TutorialStory } from "../../../ui/tutorials/TutorialStory";
import { bannerSeenCached } from "../../../ui/tutorials/tutorial-memory";
import { useOnScreen } from "../on-screen";
import { zoneActivityStory } from "./zone-activity-story";

interface ZoneGuideProps {
  /** What follows is a card that leaves its corners free. */
  isOnCard?: boolean;
  /** Somebody searches below it, and needs the room. */
  isAway?: boolean;
  /** What follows on it. Folded, the guide takes no row of its own from that. */
  children: ReactNode;
}

const stayHere = () => {};

/** What Vazuva Vive is for, at the top of each tab's list. */
export function ZoneGuide({ isOnCard = false, isAway = false, children }: ZoneGuideProps) {
  const isOnScreen = useOnScreen();
  const [isFolded, setFolded] = useState(false);
  const isBeside = isFolded && !isAway;
  return (
    <View style={styles.guide}>
      {!isAway && (
        <IsCovered value={!isOnScreen}>
          <TutorialStory
            // It may have been folded in another tab.
            key={String(bannerSeenCached(zoneActivityStory.id) === true)}
            story={zoneActivityStory}
            bannerHeight={HEIGHT}
            bannerStyle={isFolded && [styles.mark, isOnCard && styles.inCorner]}
            bannerPlaying
            loop
            onAction={stayHere}
            onFold={setFolded}
          />
        </IsCovered>
      )}
      <View style={[styles.next, isBeside && !isOnCard && styles.beside]}>{children}</View>
    </View>
  );
}

/** Lower than others: on a small phone, what the tab is there for shows below it. */
const HEIGHT = 128;
const MARK = 44;

const styles = StyleSheet.create({
  guide: { gap: 12 },
  // As wide as the list: that is how wide it unfolds.
  mark: { position: "absolute", top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: "box-none" },
  inCorner: { top: 12, left: 12 },
  next: { gap: 24 },
  beside: { justifyContent: "center", minHeight: MARK, marginLeft: MARK + 8 },
});
