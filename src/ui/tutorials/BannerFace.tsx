import { ClipVideo } from "./ClipVideo";
import { Still } from "./Still";
import type { StoryMedia } from "./story";

interface BannerFaceProps {
  media: StoryMedia;
  playing: boolean;
  sound: boolean;
}

/** The picture or video of one page of a banner. */
export function BannerFace({ media, playing, sound }: BannerFaceProps) {
  if (media.type === "image") return <Still source={media.source} />;
  const { source, poster } = media;
  if (!playing && poster) return <Still source={poster} />;
  return (
    <ClipVideo source={source} poster={poster} paused={!playing} sound={playing && sound} repeat />
  );
}
