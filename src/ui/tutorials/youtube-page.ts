import { parseJson } from "../../platform/parse-json";
import { PLAY_VIDEO_SCRIPT } from "./page-scripts";

/**
 * A page that plays one video of YouTube, silent until it is told otherwise. It keeps its player in
 * `__player`, and posts what happens to it.
 */
export function youtubePlayerHtml(id: string, loop: boolean): string {
  const playerVars = {
    autoplay: 1,
    mute: 1,
    controls: 0,
    modestbranding: 1,
    rel: 0,
    playsinline: 1,
    fs: 0,
    disablekb: 1,
    iv_load_policy: 3,
    loop: loop ? 1 : 0,
    // The player repeats nothing but lists, so the video is a list of its own.
    playlist: id,
  };
  const video = { videoId: id, width: "100%", height: "100%", playerVars };
  return `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
  html, body { height: 100%; margin: 0; overflow: hidden; }
  iframe { display: block; }
</style>
<div id="player"></div>
<script>
${PLAY_VIDEO_SCRIPT}
function onYouTubeIframeAPIReady() {
  playVideo(${JSON.stringify(video)});
}
</script>
<script src="https://www.youtube.com/iframe_api" onerror="postToApp({ type: 'error' })"></script>`;
}

/** What the page posted, with times in seconds; of any other text the type is missing. */
export function readPlayerMessage(text: string) {
  const { type, current, duration } = (parseJson(text) ?? {}) as Record<string, unknown>;
  const seconds = (value: unknown) => (typeof value === "number" ? value : 0);
  return { type, current: seconds(current), duration: seconds(duration) };
}
