import type { ComponentProps } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { Path, Svg } from "react-native-svg";
import { CalmButton } from "../CalmButton";
import { disc } from "../look/disc";
import type { ScalePressable } from "../ScalePressable";
import { type StoryTone, storyTones } from "./story-tones";

const speaker = "M2 6h2.5L8 3v10l-3.5-3H2z";

/** Lines in a square of 16. */
const icons = {
  cross: "M3 3l10 10M13 3L3 13",
  soundOff: `${speaker}M11 6l4 4M15 6l-4 4`,
  soundOn: `${speaker}M10.5 6a3 3 0 0 1 0 4M12.5 4a6 6 0 0 1 0 8`,
  corners: "M2 6V2h4M10 2h4v4M14 10v4h-4M6 14H2v-4",
  question: "M8 1.5a6.5 6.5 0 1 0 .01 0M6 6.3a2 2 0 1 1 3 1.7q-1 .6-1 1.5M8 11.5v.01",
};

interface StoryDiscProps
  extends Pick<ComponentProps<typeof ScalePressable>, "hitSlop" | "pressScale"> {
  icon: keyof typeof icons;
  label: string;
  tone: StoryTone;
  size: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A round button with a line drawing, on a picture. */
export function StoryDisc({ icon, label, tone, size, style, ...pressable }: StoryDiscProps) {
  const { fill, ink, ripple } = storyTones[tone];
  return (
    <CalmButton
      {...pressable}
      aria-label={label}
      android_ripple={{ color: ripple, radius: size / 2 }}
      style={[disc(size), { backgroundColor: fill }, style]}
    >
      <Svg width={16} height={16} viewBox="0 0 16 16">
        <Path
          d={icons[icon]}
          fill="none"
          stroke={ink}
          strokeWidth={icon === "cross" ? 2 : 1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </CalmButton>
  );
}
