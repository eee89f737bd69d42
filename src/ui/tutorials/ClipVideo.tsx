import { Image } from "react-native";
import { Video } from "../../platform/clips/video";
import { youtubeId } from "../../words/youtube-link";
import { type ClipPlayback, YoutubeStream } from "./YoutubeStream";

interface ClipVideoProps extends ClipPlayback {
  source: { uri: string };
}

/** A clip that covers its parent; nothing for a link that isn't https. */
export function ClipVideo({ source: { uri }, ...playback }: ClipVideoProps) {
  if (!uri.startsWith("https://")) return null;
  const id = youtubeId(uri);
  if (id) return <YoutubeStream id={id} {...playback} />;
  const poster = Image.resolveAssetSource(playback.poster ?? {}).uri;
  return <Video {...playback} uri={uri} poster={poster} />;
}
