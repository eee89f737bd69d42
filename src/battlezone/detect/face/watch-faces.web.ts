/*
 * Turns JPEG frames into verdicts of one game, which show in the page's hint and are posted to the
 * app. A frame waits in a short queue, is decoded, shrunk and run through the face detector;
 * `measureFace` then makes a reading of the raw result, and `runStep` judges it together with the
 * state left by the step before. That state is why frames are judged one after another. Until the
 * detector has loaded, a timer reports the trouble instead.
 */
import { postToApp } from "../../../platform/post-to-app";
import type { FaceStep } from "./face-issue";
import type { FaceRaw, FaceReading } from "./face-reading";

const LIBRARY = "https://cdn.jsdelivr.net/npm/@mediapipe/tasks-vision@0.10.21";
const MODEL =
  "https://storage.googleapis.com/mediapipe-models/face_landmarker/face_landmarker/float16/1/face_landmarker.task";

declare global {
  interface Window {
    /** Takes a camera's picture, as JPEG in base64. */
    bzFrame: (jpeg: string) => Promise<void>;
  }
}

interface Detector {
  detect(picture: HTMLCanvasElement): {
    faceLandmarks: { x: number; y: number }[][];
    faceBlendshapes: { categories: { categoryName: string; score: number }[] }[];
    facialTransformationMatrixes: { data: number[] }[];
  };
}

interface VisionLibrary {
  FilesetResolver: { forVisionTasks(folder: string): Promise<object> };
  FaceLandmarker: { createFromOptions(files: object, options: object): Promise<Detector> };
}

/** What a game says of one frame; only its own flag can be set. */
interface Verdict extends Omit<FaceStep<unknown>, "state"> {
  blink?: boolean;
  laugh?: boolean;
  away?: boolean;
  wide?: boolean;
}

interface FaceGame {
  measureFace(raw: FaceRaw, now: number): FaceReading;
  runStep(state: unknown, reading: FaceReading): Verdict & { state: unknown };
  /** The hint while all is well. */
  locked: string;
  /** Whether the game judges the turn of the head. */
  withMatrix: boolean;
}

async function loadDetector(withMatrix: boolean): Promise<Detector> {
  const library: VisionLibrary = await import(`${LIBRARY}/vision_bundle.mjs`);
  const files = await library.FilesetResolver.forVisionTasks(`${LIBRARY}/wasm`);
  const create = (delegate: "GPU" | "CPU") =>
    library.FaceLandmarker.createFromOptions(files, {
      baseOptions: { modelAssetPath: MODEL, delegate },
      runningMode: "IMAGE",
      numFaces: 1,
      outputFaceBlendshapes: true,
      outputFacialTransformationMatrixes: withMatrix,
    });
  // When the GPU detector cannot be created, the same options are tried on the CPU; only a second
  // failure reaches the caller.
  return create("GPU").catch(() => create("CPU"));
}

async function openImage(jpeg: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = `data:image/jpeg;base64,${jpeg}`;
  // Waiting here makes the size and pixels ready for drawing. A broken JPEG rejects, and `bzFrame`
  // skips that frame.
  await image.decode();
  return image;
}

/** Draws the image in that size, at least 16 pixels a side. */
function draw(image: HTMLImageElement, canvas: HTMLCanvasElement, width: number, height: number) {
  canvas.width = Math.max(16, Math.round(width));
  canvas.height = Math.max(16, Math.round(height));
  const context = canvas.getContext("2d", { willReadFrequently: true }) as CanvasRenderingContext2D;
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return context;
}

function lumaOf(image: HTMLImageElement, grid: HTMLCanvasElement): number[] {
  const { data } = draw(image, grid, 32, 32).getImageData(0, 0, 32, 32);
  return Array.from({ length: 1024 }, (_, cell) => {
    const at = cell * 4;
    // The weights add up to 1, so luma stays within 0 to 255; pure green gives about 182.
    return 0.2126 * data[at] + 0.7152 * data[at + 1] + 0.0722 * data[at + 2];
  });
}

/** Finds the face in one image after the other. */
function createFaceReader(detector: Detector) {
  const picture = document.createElement("canvas");
  const grid = document.createElement("canvas");
  let inferMs = 0;

  return (image: HTMLImageElement): FaceRaw => {
    // The time of the previous detection picks the size: after more than 150 ms the longest side
    // is capped at 320 pixels, so 1280 by 720 becomes 320 by 180 instead of 480 by 270. Smaller
    // images are never enlarged.
    const longest = inferMs > 150 ? 320 : 480;
    const scale = Math.min(1, longest / Math.max(image.width, image.height));
    draw(image, picture, image.width * scale, image.height * scale);
    const started = performance.now();
    const found = detector.detect(picture);
    inferMs = performance.now() - started;

    // Without a face the lists are empty, so the result carries no landmarks, no blends and a null
    // matrix rather than throwing.
    const scores = found.faceBlendshapes[0]?.categories ?? [];
    return {
      width: picture.width,
      height: picture.height,
      inferMs,
      landmarks: (found.faceLandmarks[0] ?? []).flatMap(({ x, y }) => [x, y]),
      luma: lumaOf(image, grid),
      blends: Object.fromEntries(scores.map(({ categoryName, score }) => [categoryName, score])),
      matrix: found.facialTransformationMatrixes[0]?.data ?? null,
    };
  };
}

/** Loads the face model, judges the frames handed to `bzFrame` one by one and posts the verdicts. */
export function watchFaces({ measureFace, runStep, locked, withMatrix }: FaceGame): void {
  const hint = document.getElementById("hint") as HTMLElement;
  const frames: string[] = [];
  let readFace: ReturnType<typeof createFaceReader> | null = null;
  let trouble = "Face model is still loading.";
  let state: unknown = null;
  let busy = false;

  function tell({ inFrame, blink, laugh, away, wide, issue, detail }: Verdict) {
    // Flags the game leaves out become false, so each message carries all four.
    const flags = { blink: !!blink, laugh: !!laugh, away: !!away, wide: !!wide };
    hint.textContent = issue || locked;
    postToApp({ inFrame, ...flags, issue, detail });
  }

  function tellTrouble() {
    if (!readFace) tell({ inFrame: false, issue: trouble, detail: "" });
  }

  window.bzFrame = async (jpeg) => {
    frames.push(jpeg);
    // At most three frames wait. The oldest goes first, so a slow detector falls behind by little.
    if (frames.length > 3) frames.shift();
    // A call during a running loop only queues its frame, and that loop picks it up. Two loops at
    // once would mix up the order of `state`.
    if (busy || !readFace) return;
    busy = true;
    for (let frame = frames.shift(); frame !== undefined; frame = frames.shift()) {
      try {
        const step = runStep(
          state,
          measureFace(readFace(await openImage(frame)), performance.now()),
        );
        // Stored only after the whole step succeeded, so a skipped frame leaves the earlier state
        // in place.
        state = step.state;
        tell(step);
      } catch {
        // A frame that cannot be read is skipped; the next one is on its way.
      }
    }
    busy = false;
  };

  // The timer keeps running after loading, but `tellTrouble` stays silent once `readFace` is set.
  setInterval(tellTrouble, 800);
  loadDetector(withMatrix).then(
    (detector) => {
      readFace = createFaceReader(detector);
    },
    () => {
      trouble = "Face model did not load.";
      tellTrouble();
    },
  );
}
