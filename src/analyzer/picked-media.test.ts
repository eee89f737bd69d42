/*
 * Checks what a gallery pick becomes: a file ready for upload with its kind, name and type, or a
 * sentence that says why it is refused.
 */
import { mediaFrom } from "./picked-media";

const item = { uri: "file:///gallery/41", mime: "", fileName: "", bytes: 0 };

// The first name comes from the type, since "41" from the address has no ending. An address that
// ends in "/" gives no name, hence media.mp4. Exactly 16,000,000 bytes still pass.
test.each([
  [{ ...item, mime: "image/png" }, "image", "image.png", "image/png"],
  [{ ...item, fileName: "Fern.HEIC" }, "image", "Fern.HEIC", "image/jpeg"],
  [{ ...item, mime: "video/mp4", uri: "content:///" }, "video", "media.mp4", "video/mp4"],
  [{ ...item, fileName: "walk.mov", bytes: 16_000_000 }, "video", "walk.mov", "video/mp4"],
])("%j goes up as %s %s", (picked, kind, filename, mime) => {
  expect(mediaFrom({ item: picked })).toMatchObject({ kind, filename, mime });
});

// One byte more is refused.
test.each([
  [{}, "No photo or video selected."],
  [{ error: "The gallery is busy" }, "The gallery is busy"],
  [{ item: { ...item, fileName: "notes.pdf" } }, "Choose a photo or a video."],
  [{ item: { ...item, mime: "image/png", bytes: 16_000_001 } }, "Photo is too large (max 16 MB)."],
  [{ item: { ...item, mime: "video/mp4", bytes: 16_000_001 } }, "Video is too large (max 16 MB)."],
])("%j is refused: %s", (pick, refusal) => expect(mediaFrom(pick)).toEqual({ refusal }));
