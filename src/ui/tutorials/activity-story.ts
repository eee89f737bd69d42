import type { ImageSourcePropType } from "react-native";
import { TUTORIAL_PLACEHOLDER_VIDEO } from "./placeholder-clip";
import type { Story } from "./story";

interface Activity {
  id: string;
  bannerTitle: string;
  /** Where its action leads, for a page that listens. */
  target: string;
  poster: ImageSourcePropType;
  title: string;
  body: string;
}

/** What a page is for, in one silent slide. */
export const activityStory = ({
  id,
  bannerTitle,
  target,
  poster,
  title,
  body,
}: Activity): Story => ({
  id,
  bannerTitle,
  action: { label: "Continue", target },
  slides: [
    {
      id: "move",
      media: { type: "video", source: { uri: TUTORIAL_PLACEHOLDER_VIDEO }, poster },
      title,
      body,
      placement: "bottom",
    },
  ],
});
