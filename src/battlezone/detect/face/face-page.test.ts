/*
 * Runs the page's own script outside a browser and checks what it posts and shows. openPage cuts
 * the script out of the HTML and calls it with a few fake browser objects; the tests then hand
 * frames to bzFrame and look at the collected posts and the hint. The vision library is passed in
 * as a function, so a test decides whether loading works, and time moves only when a test sets the
 * clock.
 */
import { faceFrame, RESTING_FACE } from "../testing/moving-face";
import { facePageHtml } from "./face-page";

/**
 * With every channel at 128 each luma cell comes out at 128, well above the limits below which
 * pictureStats calls a picture black.
 */
const PIXELS = new Uint8ClampedArray(32 * 32 * 4).fill(128);

/** The few things of a browser that the page uses. */
function openPage(mode: string, loadLibrary: () => Promise<unknown>) {
  const posts: Record<string, unknown>[] = [];
  const hint = { textContent: "Starting camera…" };
  const page = {
    ReactNativeWebView: { postMessage: (text: string) => posts.push(JSON.parse(text)) },
    // The script puts its own function in this place on the same object, so page.bzFrame later
    // calls the real queue.
    bzFrame: async (_jpeg: string) => {},
  };
  // Each call gives a new plain object; draw sets its width and height, which are read back as the
  // size of the analysed picture.
  const canvas = () => ({
    getContext: () => ({ drawImage() {}, getImageData: () => ({ data: PIXELS }) }),
  });
  // An object and not a bare number, so that a test can move the time that the script reads.
  const clock = { ms: 0 };
  const browser = {
    window: page,
    performance: { now: () => clock.ms },
    document: { getElementById: () => hint, createElement: canvas },
    Image: class {
      /**
       * The longer side of 960 halves the picture to 480 by 360. The jpeg text ends the src, which
       * is how a frame named "broken" fails to decode.
       */
      width = 960;
      height = 720;
      src = "";
      decode = () => (this.src.endsWith("broken") ? Promise.reject() : Promise.resolve());
    },
    // The repeated trouble notice never fires here, so posts hold only what loading and frames
    // cause.
    setInterval() {},
    loadLibrary,
  };
  // The split gives the text before, inside and after the script element, so the page must keep to
  // one such element.
  const [, script] = facePageHtml(mode).split(/<\/?script>/);
  // The object's keys become parameter names that hide the globals of the same name, and its
  // values follow in the same order. A dynamic import cannot be passed in like that, so its call
  // is renamed to the loadLibrary parameter.
  new Function(...Object.keys(browser), script.replace("import(", "loadLibrary("))(
    ...Object.values(browser),
  );
  return { posts, hint, page, clock };
}

/** The vision library on a phone whose graphics chip it cannot use. */
async function library() {
  const { landmarks } = faceFrame(RESTING_FACE, () => 0);
  // Turns the flat list back into points: x0, y0, x1, y1 becomes two points, as odd places are
  // skipped. The page flattens them again.
  const points = landmarks.flatMap((x, at) => (at % 2 ? [] : [{ x, y: landmarks[at + 1] }]));
  // A jaw score of 0.8 is over the bar of 0.62, so the mouth counts as open in each frame that can
  // be read.
  const found = {
    faceLandmarks: [points],
    faceBlendshapes: [{ categories: [{ categoryName: "jawOpen", score: 0.8 }] }],
    facialTransformationMatrixes: [],
  };
  return {
    FilesetResolver: { forVisionTasks: async () => ({}) },
    FaceLandmarker: {
      // Refusing the GPU means that frames are read only if the page goes on to try the CPU.
      createFromOptions: async (
        _: object,
        { baseOptions }: { baseOptions: { delegate: string } },
      ) => (baseOptions.delegate === "GPU" ? Promise.reject() : { detect: () => found }),
    },
  };
}

/**
 * The fake library settles in microtasks, and these have run by the time setImmediate calls back,
 * whether loading worked or failed.
 */
const settled = () => new Promise<void>((resolve) => setImmediate(() => resolve()));

test("the page reads the frames that it is handed and posts the verdict of its game", async () => {
  const { posts, hint, page, clock } = openPage("wide", library);
  // Without this wait the first frame would come before the detector and would only be queued.
  await settled();
  for (const [at, jpeg] of ["one", "broken", "two", "three"].entries()) {
    clock.ms = at * 150;
    await page.bzFrame(jpeg);
  }
  // The frames are judged at 0, 300 and 450 ms. The broken one at 150 posts nothing and does not
  // end the hold, as the gap of 300 ms is within 450. At 300 the hold is still short of 350 ms; at
  // 450 it is long enough.
  expect(posts.map(({ wide }) => wide)).toEqual([false, false, true]);
  expect(posts[2]).toMatchObject({ inFrame: true, blink: false, issue: "" });
  expect(hint.textContent).toBe("Mouth locked");
});

test("the page says so when the face model cannot be loaded", async () => {
  const { posts, hint } = openPage("blink", () => Promise.reject());
  await settled();
  // Exactly one post: the failed load reports at once, and no timer repeats it.
  expect(posts).toEqual([expect.objectContaining({ issue: "Face model did not load." })]);
  expect(hint.textContent).toBe("Face model did not load.");
});
