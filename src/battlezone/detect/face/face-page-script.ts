/**
 * Holds a browser script as three strings that PAGE_SCRIPT joins into one scope. A base64 JPEG
 * enters through window.bzFrame, waits in a short queue, is decoded, shrunk and run through the
 * detector; measureFace turns the result into a reading, runStep judges it and tell posts the
 * verdict. The parts share detector, state, inferMs and frames, so they work only when joined. The
 * names locked, withMatrix, measureFace and runStep are not declared here and must be in scope
 * where the script runs.
 */
const LIBRARY = "https://cdn.jsdelivr.net/npm/@mediapipe/tasks-vision@0.10.21";
/**
 * Both addresses are pasted between double quotes in the script text, so neither may hold a double
 * quote or a backslash. LIBRARY is the root of the module and of its wasm folder, which keeps the
 * two at one version.
 */
const MODEL =
  "https://storage.googleapis.com/mediapipe-models/face_landmarker/face_landmarker/float16/1/face_landmarker.task";

/**
 * The CPU is tried only after the GPU has failed, so the load fails when both do, or when the
 * library or its wasm files cannot be fetched. Until detector is set, tellTrouble repeats the
 * current trouble every 800 ms; afterwards it stays silent. A step carries only the flag of its
 * own game, and the double negation turns the absent ones into false, so each message has all
 * four. An empty issue shows the locked text instead.
 */
const LOADING_TEXT = `
let detector = null;
let trouble = "Face model is still loading.";

function tell(step) {
  const { inFrame, blink, laugh, away, wide, issue, detail } = step;
  const flags = { blink: !!blink, laugh: !!laugh, away: !!away, wide: !!wide };
  document.getElementById("hint").textContent = issue || locked;
  window.ReactNativeWebView.postMessage(JSON.stringify({ inFrame, ...flags, issue, detail }));
}

function tellTrouble() {
  if (!detector) tell({ inFrame: false, issue: trouble, detail: "" });
}

async function loadDetector() {
  const { FaceLandmarker, FilesetResolver } = await import("${LIBRARY}/vision_bundle.mjs");
  const files = await FilesetResolver.forVisionTasks("${LIBRARY}/wasm");
  const create = (delegate) =>
    FaceLandmarker.createFromOptions(files, {
      baseOptions: { modelAssetPath: "${MODEL}", delegate },
      runningMode: "IMAGE",
      numFaces: 1,
      outputFaceBlendshapes: true,
      outputFacialTransformationMatrixes: withMatrix,
    });
  detector = await create("GPU").catch(() => create("CPU"));
}

setInterval(tellTrouble, 800);
loadDetector().catch(() => {
  trouble = "Face model did not load.";
  tellTrouble();
});
`;

/**
 * The time of the previous detection picks the size of the next picture: a 960 by 720 image is
 * drawn at 480 by 360, or at 320 by 240 once a detection took more than 150 ms. Width and height
 * come from that canvas, so eye and mouth pixels refer to the shrunk picture. The luma grid is
 * drawn from the full image; its weights add up to 1, which keeps each cell within 0..255. Without
 * a face, landmarks and blends stay empty and the matrix is null.
 */
const READING_TEXT = `
const picture = document.createElement("canvas");
const grid = document.createElement("canvas");
let inferMs = 0;
let state = null;

// The picture in that size, at least 16 pixels a side.
function draw(canvas, image, width, height) {
  canvas.width = Math.max(16, Math.round(width));
  canvas.height = Math.max(16, Math.round(height));
  const context = canvas.getContext("2d", { willReadFrequently: true });
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return context;
}

function lumaOf(image) {
  const { data } = draw(grid, image, 32, 32).getImageData(0, 0, 32, 32);
  return Array.from({ length: 1024 }, (_, cell) => {
    const [red, green, blue] = data.subarray(cell * 4);
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  });
}

function detect(image) {
  const longest = inferMs > 150 ? 320 : 480;
  const scale = Math.min(1, longest / Math.max(image.width, image.height));
  draw(picture, image, image.width * scale, image.height * scale);
  const started = performance.now();
  const found = detector.detect(picture);
  inferMs = performance.now() - started;
  return found;
}

async function readFrame(jpeg) {
  const image = new Image();
  image.src = "data:image/jpeg;base64," + jpeg;
  await image.decode();
  const found = detect(image);
  const scores = found.faceBlendshapes[0]?.categories ?? [];
  const raw = {
    width: picture.width,
    height: picture.height,
    inferMs,
    landmarks: (found.faceLandmarks[0] ?? []).flatMap(({ x, y }) => [x, y]),
    luma: lumaOf(image),
    blends: Object.fromEntries(scores.map(({ categoryName, score }) => [categoryName, score])),
    matrix: found.facialTransformationMatrixes[0]?.data ?? null,
  };
  const step = runStep(state, measureFace(raw, Date.now()));
  state = step.state;
  tell(step);
}
`;

/**
 * The busy flag keeps readings one after the other, because they share the state and the canvases.
 * A frame that comes meanwhile is only queued, and the running loop picks it up. With three
 * waiting, a fourth pushes out the oldest, so a slow phone judges recent pictures. Frames queued
 * before the model is ready are read at the first call after it. The catch also lets the loop
 * reach the line that clears busy; without it one broken frame would stop the page for good.
 */
const QUEUE_TEXT = `
const frames = [];
let busy = false;

window.bzFrame = async (jpeg) => {
  frames.push(jpeg);
  if (frames.length > 3) frames.shift();
  if (busy || !detector) return;
  busy = true;
  while (frames.length > 0) {
    // A frame that cannot be read is skipped; the next one is on its way.
    await readFrame(frames.shift()).catch(() => {});
  }
  busy = false;
};
`;

/** The page's own part: it loads the face model, reads one frame after the other and reports. */
export const PAGE_SCRIPT = `${LOADING_TEXT}${READING_TEXT}${QUEUE_TEXT}`;
