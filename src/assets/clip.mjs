import { spawn, spawnSync } from "node:child_process";
import { once } from "node:events";
import { pageStyle } from "./page-style.mjs";

const FRAMES_A_SECOND = 30;

/** Players that aren't told how colours were written guess, and the clip would differ from its cover. */
const COLOURS = [
  ...["-vf", "scale=out_color_matrix=bt709:out_range=tv", "-pix_fmt", "yuv420p"],
  ...["-colorspace", "bt709", "-color_primaries", "bt709", "-color_trc", "bt709"],
];

export const hasEncoder = () => !spawnSync("ffmpeg", ["-version"]).error;

/** A calm picture needs few bits: a higher number keeps the clip small. */
const webm = (quality) => ["-c:v", "libvpx-vp9", "-crf", quality, "-b:v", 0];
/** Without a number of its own, so that the same clip gives the same file. */
const SAME = ["-fflags", "+bitexact"];

/**
 * For phones as MP4, for browsers as WebM, since not every one of them plays the former, and the first
 * frame as cover.
 */
export const silent = (path) => [
  ...[...COLOURS, "-c:v", "libx264", "-crf", 23, "-preset", "veryslow"],
  ...["-movflags", "+faststart", `${path}.mp4`],
  ...[...COLOURS, ...webm(34), ...SAME, `${path}.webm`],
  ...["-frames:v", 1, "-q:v", 3, `${path}.jpg`],
];

/** Everybody plays WebM with sound. */
export const heard = (path, [, , seconds, , sound]) => [
  ...["-f", "lavfi", "-i", `aevalsrc=${sound}:d=${seconds}`],
  ...[...COLOURS, ...webm(44), "-c:a", "libopus", "-b:a", "24k", ...SAME, `${path}.webm`],
];

/** As a phone sends it into a live room: the first picture alone is whole. */
export const asSent = (path) => [
  ...[...COLOURS, "-r", 12, "-c:v", "libvpx", "-crf", 24, "-b:v", "200k"],
  ...["-auto-alt-ref", 0, "-g", 9999, ...SAME, `${path}.ivf`],
];

/** Takes in frames and writes the clip. */
function startEncoder(files) {
  const input = ["-f", "image2pipe", "-framerate", FRAMES_A_SECOND, "-i", "-"];
  const options = ["-y", "-loglevel", "error", ...input, ...files];
  return spawn("ffmpeg", options.map(String), { stdio: ["pipe", "inherit", "inherit"] });
}

/** Films a drawing that changes with the time, into the files that a way of writing it names. */
export async function film(page, [width, height, seconds, drawingAt], files) {
  await page.setViewportSize({ width, height });
  await page.setContent(pageStyle);

  const encoder = startEncoder(files);
  for (let frame = 0; frame < seconds * FRAMES_A_SECOND; frame++) {
    await page.evaluate(
      async (drawing) => {
        document.body.innerHTML = drawing;
        await document.fonts.ready;
      },
      drawingAt(frame / FRAMES_A_SECOND),
    );
    if (!encoder.stdin.write(await page.screenshot())) await once(encoder.stdin, "drain");
  }
  encoder.stdin.end();
  const [status] = await once(encoder, "close");
  if (status !== 0) throw new Error(`ffmpeg failed (${status})`);
}
