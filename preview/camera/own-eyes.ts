import type { Pose, PoseConfig, Results } from "@mediapipe/pose";
import { LEFT, NOSE, RIGHT } from "../../src/battlezone/detect/body/landmarks";
import { lumaOf } from "../../src/battlezone/detect/camera/light";
import { maskStats } from "../../src/battlezone/detect/camera/mask-stats";
import { type CameraEyes, tappedCamera } from "../../src/platform/battlezone/modules";

const FOLDER = "../../node_modules/@mediapipe/pose/";
const files = import.meta.glob<string>(
  [
    "../../node_modules/@mediapipe/pose/*.{js,wasm,data,binarypb}",
    "../../node_modules/@mediapipe/pose/pose_landmark_full.tflite",
  ],
  { query: "?url", import: "default", eager: true, exhaustive: true },
);

let loading: Promise<Pose> | undefined;

/** One for the whole visit: it takes seconds to load. */
function loadPose(): Promise<Pose> {
  loading ??= openPose().catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

async function openPose(): Promise<Pose> {
  // The package is no module: it leaves its class with the window.
  await new Promise((done, fail) => {
    const script = document.createElement("script");
    Object.assign(script, { src: files[`${FOLDER}pose.js`], onload: done, onerror: fail });
    document.head.append(script);
  });
  const { Pose: PoseClass } = window as unknown as { Pose: new (config: PoseConfig) => Pose };
  const pose = new PoseClass({ locateFile: (file) => files[FOLDER + file] ?? file });
  pose.setOptions({ modelComplexity: 1, enableSegmentation: true, smoothSegmentation: false });
  await pose.initialize();
  return pose;
}

/** A small copy of a picture, as RGBA bytes. */
function createScaler(size: number) {
  const canvas = Object.assign(document.createElement("canvas"), { width: size, height: size });
  const pen = canvas.getContext("2d", { willReadFrequently: true });
  return (picture: CanvasImageSource) => {
    pen?.clearRect(0, 0, size, size);
    pen?.drawImage(picture, 0, 0, size, size);
    return pen?.getImageData(0, 0, size, size).data ?? new Uint8ClampedArray();
  };
}

const MASK_SIZE = 64;
const scaleLight = createScaler(32);
const scaleMask = createScaler(MASK_SIZE);

function bodyOf({ poseLandmarks, poseWorldLandmarks, segmentationMask }: Results) {
  if (!poseLandmarks) return null;
  const pixels = segmentationMask ? scaleMask(segmentationMask) : [];
  const mask = Array.from(
    { length: pixels.length / 4 },
    (_, at) => (pixels[at * 4 + 3] ?? 0) / 255,
  );
  return {
    landmarks: poseLandmarks,
    world: poseWorldLandmarks,
    mask: maskStats(mask, MASK_SIZE, MASK_SIZE),
  };
}

const jointsOf = ({ poseLandmarks: points = [] }: Partial<Results>) => ({
  nose: points[NOSE],
  leftWrist: points[LEFT.wrist],
  rightWrist: points[RIGHT.wrist],
  leftShoulder: points[LEFT.shoulder],
  rightShoulder: points[RIGHT.shoulder],
  leftHip: points[LEFT.hip],
  rightHip: points[RIGHT.hip],
});

/** Fewer pictures leave the app time to draw. */
const LEAST_MS = 1000 / 15;

/** Tells what the visitor's own body does before the camera; the answer ends it. */
export const watchVisitor: CameraEyes["start"] = (mode, tell) => {
  if (mode !== "lift" && mode !== "pose") {
    tell({ kind: "error", text: "Your own camera judges bodies alone. Choose somebody else." });
    return () => {};
  }
  let isOver = false;
  const video = Object.assign(document.createElement("video"), { muted: true, playsInline: true });
  const watch = async () => {
    tell({ kind: "status", text: "Loading the pose" });
    const pose = await loadPose();
    let frame = 0;
    while (!isOver) {
      const start = performance.now();
      await showCamera(video);
      if (video.videoWidth > 0) {
        frame += 1;
        const { videoWidth: width, videoHeight: height } = video;
        const results = await judge(pose, video);
        const luma = lumaOf(scaleLight(video));
        const body = { luma, pose: bodyOf(results), width, height, frame };
        if (!isOver) tell({ kind: mode, ...(mode === "lift" ? body : jointsOf(results)) });
      }
      const left = LEAST_MS - (performance.now() - start);
      await new Promise((done) => setTimeout(done, Math.max(0, left)));
    }
  };
  watch().catch(() => {
    if (!isOver) tell({ kind: "error", text: "Pose model did not load." });
  });
  return () => {
    isOver = true;
    video.srcObject = null;
  };
};

/** Shows the camera that the frame tap sits on; it changes when the phone is turned to the other. */
async function showCamera(video: HTMLVideoElement): Promise<void> {
  const track = tappedCamera.get();
  const [shown] = (video.srcObject as MediaStream | null)?.getTracks() ?? [];
  if (!track || shown === track) return;
  video.srcObject = new MediaStream([track]);
  await video.play();
}

async function judge(pose: Pose, image: HTMLVideoElement): Promise<Results> {
  let found: Results | undefined;
  pose.onResults((results) => {
    found = results;
  });
  await pose.send({ image });
  if (!found) throw new Error("No results");
  return found;
}
