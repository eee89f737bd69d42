import { useState } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { useOnScreen } from "../on-screen";
import { FullScreenTutorial, type FullScreenTutorialProps } from "./FullScreenTutorial";
import type { BannerFrame } from "./StoryFrame";
import { TutorialBanner } from "./TutorialBanner";

interface TutorialStoryProps extends Omit<FullScreenTutorialProps, "visible" | "frame"> {
  bannerHeight?: number;
  bannerStyle?: StyleProp<ViewStyle>;
  /** Lets the banner's clip play while the story is closed. */
  bannerPlaying?: boolean;
  /** Shows the story in full from the start, and no banner. */
  startOpen?: boolean;
  /** Hears whether the banner is folded, from the start. */
  onFold?: (isFolded: boolean) => void;
}

/** A banner that opens its story in full. */
export function TutorialStory({
  bannerHeight,
  bannerStyle,
  bannerPlaying = false,
  startOpen = false,
  onFold,
  ...player
}: TutorialStoryProps) {
  const [visible, setVisible] = useState(startOpen);
  const [frame, setFrame] = useState<BannerFrame | null>(null);
  const [hasBanner] = useState(!startOpen);
  const isOnScreen = useOnScreen();
  // It would lie over whatever covers its page.
  if (!isOnScreen && visible) setVisible(false);
  const { story, onAction, onQuiet, onClose } = player;
  if (story.slides.length === 0) return null;

  const dismiss = (tell?: () => void) => {
    setVisible(false);
    tell?.();
    onClose?.();
  };
  return (
    <>
      {hasBanner && (
        <TutorialBanner
          story={story}
          height={bannerHeight}
          playing={bannerPlaying && !visible && isOnScreen}
          style={bannerStyle}
          onFold={onFold}
          onPress={(banner) => {
            setFrame(banner);
            setVisible(true);
          }}
        />
      )}
      <FullScreenTutorial
        {...player}
        visible={visible}
        frame={frame}
        onAction={(target) => dismiss(() => onAction?.(target))}
        onQuiet={() => dismiss(onQuiet)}
        onClose={() => dismiss()}
      />
    </>
  );
}
