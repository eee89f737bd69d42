/*
 * Runs the clip's copying and downloading against a file system kept in a map, to check which
 * source takes which way and what is left behind. A write enters its target with 5000 bytes,
 * enough to count as a clip, even when the download then reports a failure.
 */
import { copyFile, copyFileRes, mkdir } from "@dr.pogodin/react-native-fs";
import { materializeClip } from "./materialize-clip";

const CLIP = "/cache/feature-intro/writer-activity.mp4";

// Files in memory by their sizes; whatever is copied or downloaded has 5000 bytes.
const mockFiles = new Map<string, number>();
/**
 * Jest lifts the mock above these variables and lets its factory name them because they begin with
 * "mock".
 */
let mockStatus = 200;
jest.mock("@dr.pogodin/react-native-fs", () => {
  const write = jest.fn(async (_from: string, to: string) => void mockFiles.set(to, 5000));
  return {
    exists: async (path: string) => mockFiles.has(path),
    stat: async (path: string) => ({ size: mockFiles.get(path) }),
    unlink: async (path: string) => {
      // Rejects for a missing file, so clearing up after a failure has to bear that.
      if (!mockFiles.delete(path)) throw new Error("no such file");
    },
    mkdir: jest.fn(async () => {}),
    copyFile: jest.fn(write),
    copyFileRes: jest.fn(write),
    downloadFile: jest.fn(({ fromUrl, toFile }) => ({
      promise: write(fromUrl, toFile).then(() => ({ statusCode: mockStatus })),
    })),
  };
});

beforeEach(() => {
  // Forgets the calls but keeps the implementations, so the fakes still write.
  jest.clearAllMocks();
  mockFiles.clear();
  mockStatus = 200;
});

test.each([
  ["file:///data/writer-activity.mp4", copyFile, "/data/writer-activity.mp4"],
  ["/data/writer-activity.mp4", copyFile, "/data/writer-activity.mp4"],
  ["src_assets_clips_writeractivity", copyFileRes, "src_assets_clips_writeractivity.mp4"],
  ["raw/writer.mp4", copyFileRes, "writer.mp4"],
])("%s is copied to where a page reads it", async (source, copy, from) => {
  await materializeClip(source, undefined, CLIP);
  expect(mkdir).toHaveBeenCalledWith("/cache/feature-intro");
  expect(copy).toHaveBeenCalledWith(from, CLIP);
  expect(mockFiles.has(CLIP)).toBe(true);
});

// The limit itself is too short: 1000 bytes are deleted and copied again, while 1001 are left
// alone.
test.each([
  [1000, 1],
  [1001, 0],
])("a file of %i bytes is made anew %i times", async (size, times) => {
  mockFiles.set(CLIP, size);
  await materializeClip("writer", undefined, CLIP);
  expect(copyFileRes).toHaveBeenCalledTimes(times);
});

test("what a failed download leaves doesn't pass for the clip", async () => {
  mockStatus = 404;
  const fetchClip = () => materializeClip("http://10.0.2.2:8081/writer.mp4", undefined, CLIP);
  await expect(fetchClip()).rejects.toThrow("intro clip download 404");
  // The fake had written the file before it answered 404, so the map is empty because the leftover
  // was deleted.
  expect(mockFiles.size).toBe(0);
  mockStatus = 200;
  await fetchClip();
  expect(mockFiles.has(CLIP)).toBe(true);
});

test("a clip that isn't packaged is missed", async () => {
  // Nothing was written here, so the deletion fails too, and the first error must still be the one
  // that comes out.
  await expect(materializeClip("", undefined, CLIP)).rejects.toThrow("intro clip source missing");
});
