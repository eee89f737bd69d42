/*
 * Checks which links yield the address of a cover and which yield "".
 */
import { sharedCoverUrl } from "./shared-cover-url";

const REEL = "https://www.instagram.com/p/Cx_9-a/media/?size=l";
const VIDEO = "https://i.ytimg.com/vi/dQw4w9WgXcQ/hqdefault.jpg";

// Spaces and capitals do no harm, but the scheme is required. A profile has no post code, and
// "short" has five characters where six are the least.
test.each([
  [" https://www.instagram.com/reel/Cx_9-a/?igsh=1", REEL],
  ["HTTPS://INSTAGRAM.COM/p/Cx_9-a", REEL],
  ["www.instagram.com/reel/Cx_9-a", ""],
  ["https://www.instagram.com/asha_draws", ""],
  ["https://youtu.be/dQw4w9WgXcQ?t=4", VIDEO],
  ["https://youtu.be/short", ""],
  ["https://m.youtube.com/shorts/dQw4w9WgXcQ", VIDEO],
  ["https://www.youtube.com/watch?app=desktop&v=dQw4w9WgXcQ", VIDEO],
  ["https://videos.example/watch?v=dQw4w9WgXcQ", ""],
])("the cover of %s is %j", (link, cover) => {
  expect(sharedCoverUrl(link)).toBe(cover);
});
