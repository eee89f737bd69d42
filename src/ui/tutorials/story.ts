import type { ImageSourcePropType } from "react-native";

/** A short explainer: full-screen slides with one action at the foot. */
export interface Story {
  /** Unique in the app: what the user has seen is remembered by it. */
  id: string;
  bannerTitle: string;
  action: { label: string; target: string };
  /** Seconds that a picture stays when its slide doesn't say. */
  imageDuration?: number;
  slides: StorySlide[];
}

export interface StorySlide {
  id: string;
  media: StoryMedia;
  title?: string;
  body?: string;
  /** Where the text sits, "top" when absent. */
  placement?: "top" | "middle" | "bottom";
  /** "left" when absent. */
  align?: "left" | "center";
  /** A video is silent unless this is true. */
  sound?: boolean;
  /** Seconds that a picture stays, or a video that doesn't play. */
  duration?: number;
}

export type StoryMedia =
  | { type: "image"; source: ImageSourcePropType }
  /** Only https links play; YouTube's do so in its own player. */
  | { type: "video"; source: { uri: string }; poster?: ImageSourcePropType };

/** The picture that stands for a slide while no video plays. */
export function slideCover({ media }: StorySlide): ImageSourcePropType | undefined {
  return media.type === "image" ? media.source : media.poster;
}

/** How long a slide without a running video stays. */
export function slideSeconds(story: Story, slide: StorySlide): number {
  const seconds = slide.duration ?? story.imageDuration ?? 5;
  return seconds > 0 ? seconds : 5;
}
