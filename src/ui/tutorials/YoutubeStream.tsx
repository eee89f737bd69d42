import { useEffect, useRef, useSyncExternalStore } from "react";
import { type ImageSourcePropType, StyleSheet, View } from "react-native";
import { isAppActive, onAppActive } from "../../platform/app-life/app-state";
import type { PlaybackEvents } from "../../platform/clips/video.types";
import { onlySeen } from "../../platform/drawing/only-seen";
import { WebView } from "../../platform/web-view";
import type { WebPage } from "../../platform/web-view.types";
import { youtubeThumbnail } from "../../words/youtube-link";
import { Still } from "./Still";
import { readPlayerMessage, youtubePlayerHtml } from "./youtube-page";

/** How a clip is played, whoever plays it. */
export interface ClipPlayback extends PlaybackEvents {
  poster?: ImageSourcePropType;
  paused: boolean;
  sound: boolean;
  repeat: boolean;
}

/** By this address YouTube knows the app, as its id: it plays for no page that claims to be YouTube's own. */
const APP_ADDRESS = "https://com.kiru.type";

interface YoutubeStreamProps extends ClipPlayback {
  id: string;
}

/** It rests while the app is not in front: its page stops by itself, and is told to go on. */
export function YoutubeStream(props: YoutubeStreamProps) {
  const { id, poster = { uri: youtubeThumbnail(id) }, paused, sound, repeat } = props;
  const page = useRef<WebPage>(null);
  const inFront = useSyncExternalStore(onAppActive, isAppActive);
  const play = paused || !inFront ? "pauseVideo" : "playVideo";
  const hush = sound ? "unMute" : "mute";
  useEffect(() => command(page.current, play), [play]);
  useEffect(() => command(page.current, hush), [hush]);

  const hear = (text: string) => {
    const { type, current, duration } = readPlayerMessage(text);
    if (type === "load") {
      // Whatever was said before had no player to hear it.
      command(page.current, hush);
      command(page.current, play);
      props.onLoad?.({ duration });
    }
    if (type === "progress") {
      props.onProgress?.({ currentTime: current });
      if (duration > 0) props.onLoad?.({ duration });
    }
    if (type === "end") props.onEnd?.();
    if (type === "error") props.onError?.();
  };

  return (
    // The player's page has a title, links and buttons of its own.
    <View {...onlySeen} style={styles.stream}>
      <Still source={poster} />
      <WebView
        ref={page}
        html={youtubePlayerHtml(id, repeat)}
        baseUrl={APP_ADDRESS}
        onMessage={hear}
        onError={() => props.onError?.()}
      />
      {paused && <Still source={poster} />}
    </View>
  );
}

/** Does nothing while the page has no player. */
function command(page: WebPage | null, method: string) {
  page?.run(`window.__player && window.__player.${method}()`);
}

const styles = StyleSheet.create({
  stream: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
