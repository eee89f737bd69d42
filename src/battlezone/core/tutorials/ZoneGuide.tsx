import type { ComponentProps } from "react";
import { TutorialGuide } from "../../../ui/tutorials/TutorialGuide";
import { zoneActivityStory } from "./zone-activity-story";

interface ZoneGuideProps
  extends Pick<ComponentProps<typeof TutorialGuide>, "isOnCard" | "onFold" | "children"> {
  /** What follows needs the room for itself. */
  isAway?: boolean;
}

/** What Vazuva Vive is for, at the top of each tab's list. */
export const ZoneGuide = ({ isAway = false, ...props }: ZoneGuideProps) => (
  <TutorialGuide
    {...props}
    story={isAway ? null : zoneActivityStory}
    // Lower than others: on a small phone, what the tab is there for shows below it.
    bannerHeight={128}
    bannerPlaying
    loop
  />
);
