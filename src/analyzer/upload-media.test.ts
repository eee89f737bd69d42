/*
 * Runs uploads against a fake XMLHttpRequest and fake timers, so each test decides when progress,
 * a reply or silence comes. begin starts an upload and hands back its promise with the request it
 * made; the test then drives the request and looks at how the promise settles. The fake has to be
 * in place before an upload begins.
 */
import type { PickedMedia } from "./types";
import { uploadCreatorMedia } from "./upload-media";

/** The phone's request, whose way up and reply the test decides. */
class FakeRequest {
  /**
   * The upload makes its own request, so the constructor leaves it here for the test to find.
   */
  static latest: FakeRequest;
  status = 0;
  responseText = "";
  upload: { onprogress?: (event: object) => void } = {};
  open = jest.fn();
  setRequestHeader = jest.fn();
  send = jest.fn();
  abort = jest.fn();
  onload?: () => void;
  onerror?: () => void;
  onloadend?: () => void;
  constructor() {
    FakeRequest.latest = this;
  }
  /**
   * Status and text are set before the handlers run, because they read them. As with a real
   * request, onloadend follows onload.
   */
  reply(status: number, text: string) {
    Object.assign(this, { status, responseText: text });
    this.onload?.();
    this.onloadend?.();
  }
}

Object.assign(globalThis, { XMLHttpRequest: FakeRequest });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const CLIP: PickedMedia = {
  uri: "file:///clip.mp4",
  filename: "clip.mp4",
  bytes: 9,
  mime: "",
  kind: "video",
};

/**
 * The promise is returned inside an object on purpose: an async function that returned it bare
 * would make await begin() wait for the upload itself.
 */
async function begin(onProgress = jest.fn()) {
  const session = { apiBaseUrl: "https://kiru.example/", deviceKey: "k" };
  const pack = uploadCreatorMedia(session, CLIP, "dry", onProgress);
  // A failure is looked at later.
  pack.catch(() => {});
  // Lets pending promise steps run, so that the request exists before it is read from latest.
  await jest.advanceTimersByTimeAsync(0);
  return { pack, request: FakeRequest.latest };
}

test("a file goes up with its name and the notes, and tells how far it is", async () => {
  const append = jest.spyOn(FormData.prototype, "append");
  const onProgress = jest.fn();
  const { pack, request } = await begin(onProgress);
  expect(request.open).toHaveBeenCalledWith("POST", "https://kiru.example/api/v1/analyzer/media");
  expect(request.setRequestHeader).toHaveBeenCalledWith("Authorization", "Bearer k");
  expect(append.mock.calls).toEqual([
    ["filename", "clip.mp4"],
    ["notes", "dry"],
    ["file", { uri: CLIP.uri, name: "clip.mp4", type: "application/octet-stream" }],
  ]);

  // Without a known length there is no share to tell, so just the second event reaches onProgress,
  // as 1 / 4 = 0.25.
  request.upload.onprogress?.({ lengthComputable: false, loaded: 5, total: 0 });
  request.upload.onprogress?.({ lengthComputable: true, loaded: 1, total: 4 });
  expect(onProgress.mock.calls).toEqual([[0.25]]);

  request.reply(200, '{"id":"7"}');
  await expect(pack).resolves.toMatchObject({ id: "7" });
});

test("a clip may take as long as it needs while it gets on, and ends two minutes after it has stopped", async () => {
  const { pack, request } = await begin();
  // Four waits of 110 seconds make 440 in all, far beyond the limit of 120. No single wait reaches
  // it, and each progress event starts the count afresh.
  for (let loaded = 1; loaded < 5; loaded += 1) {
    await jest.advanceTimersByTimeAsync(110_000);
    request.upload.onprogress?.({ lengthComputable: true, loaded, total: 5 });
  }
  expect(request.abort).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(120_000);
  await expect(pack).rejects.toThrow("Upload timed out. Try a shorter clip.");
  expect(request.abort).toHaveBeenCalledTimes(1);
});

// Each row makes the upload fail in its own way. Status 0 means that no reply came. The server's
// detail is preferred as the message, with "HTTP 413" where the body is empty. A 200 whose body is
// null fails as well, with an empty message.
test.each([
  [
    "no connection",
    (request: FakeRequest) => request.onerror?.(),
    0,
    "Upload failed. Check your connection.",
  ],
  [
    "two minutes without a reply",
    () => jest.advanceTimersByTime(120_000),
    0,
    "Upload timed out. Try a shorter clip.",
  ],
  [
    "words of the server",
    (request: FakeRequest) => request.reply(402, '{"detail":"No credits."}'),
    402,
    "No credits.",
  ],
  ["no words at all", (request: FakeRequest) => request.reply(413, ""), 413, "HTTP 413"],
  ["an answer without an analysis", (request: FakeRequest) => request.reply(200, "null"), 200, ""],
])("an upload fails by %s", async (_, happen, status, message) => {
  const { pack, request } = await begin();
  happen(request);
  await expect(pack).rejects.toMatchObject({ status, message });
});
