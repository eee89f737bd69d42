const files = jest.requireMock("@dr.pogodin/react-native-fs");
const SEEN = "/documents/banner-seen.json";

/** The memory as it is after a start of the app. */
function start() {
  jest.resetModules();
  jest.doMock("@dr.pogodin/react-native-fs", () => files);
  return jest.requireActual<typeof import("./tutorial-memory")>("./tutorial-memory");
}

afterEach(() => jest.restoreAllMocks());

test("ids added at the start join the stored ones, and outlive the app", async () => {
  await files.writeFile(SEEN, '["rooms","writer"]');
  const memory = start();
  await Promise.all([memory.rememberBannerSeen("squat"), memory.rememberBannerSeen(" jack ")]);

  expect(await files.readFile(SEEN)).toBe('["rooms","writer","squat","jack"]');
  const later = start();
  expect(await later.bannerSeen("jack")).toBe(true);
  expect(await later.gameTutorialHidden("jack")).toBe(false);
});

test("the answer at once waits for the one read that all askers share", async () => {
  await files.writeFile(SEEN, '["rooms"]');
  const read = jest.spyOn(files, "readFile");
  const memory = start();
  expect(memory.bannerSeenCached("rooms")).toBeNull();
  await Promise.all([memory.bannerSeen("rooms"), memory.bannerSeen("writer")]);
  expect(memory.bannerSeenCached("rooms")).toBe(true);
  expect(memory.bannerSeenCached("writer")).toBe(false);
  expect(read).toHaveBeenCalledTimes(1);
});

test.each([
  ['[3,"","rooms",null,"rooms","writer"]', '["rooms","writer"]'],
  ['{"rooms":true}', "[]"],
  ['["rooms', "[]"],
])("of the stored %s it keeps %s", async (stored, kept) => {
  await files.writeFile(SEEN, stored);
  await start().rememberBannerSeen("  ");
  expect(await files.readFile(SEEN)).toBe(kept);
});

test("what can't be written counts until the app ends", async () => {
  jest.spyOn(files, "writeFile").mockRejectedValue(new Error("No space left"));
  const memory = start();
  await memory.hideGameTutorial("squat");
  expect(await memory.gameTutorialHidden("squat")).toBe(true);
  expect(await start().gameTutorialHidden("squat")).toBe(false);
});
