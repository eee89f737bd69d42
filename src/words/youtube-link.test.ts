import { youtubeId, youtubePoster } from "./youtube-link";

// The phone reads addresses in its own way, and has no patience with a lone "%".
beforeAll(() => {
  for (const reader of ["URL", "URLSearchParams"]) {
    const value = jest.requireActual(`react-native/Libraries/Blob/${reader}`)[reader];
    Object.defineProperty(globalThis, reader, { value });
  }
});

const ID = "aB3_-6789xY";

test.each([
  [`https://www.youtube.com/watch?t=4&v=${ID}&list=x`, ID],
  [`https://m.youtube.com/watch?v=${ID}`, ID],
  [`https://m.youtube.com/watch?q=100%&v=${ID}`, ID],
  [`https://youtu.be/${ID}?si=share`, ID],
  [`https://www.youtube-nocookie.com/embed/${ID}`, ID],
  [`https://youtube.com/shorts/${ID}`, ID],
  [`https://youtube.com/live/${ID}/`, ID],
  [`http://www.youtube.com/watch?v=${ID}`, null],
  [`https://www.youtube.com/watch/?v=${ID}`, null],
  [`https://music.youtube.com/watch?v=${ID}`, null],
  [`https://youtube.com.example/watch?v=${ID}`, null],
  [`https://youtu.be/${ID}x`, null],
  [`https://youtu.be/${ID.slice(1)}`, null],
  ["https://youtube.com/embed", null],
  [`youtu.be/${ID}`, null],
])("youtubeId(%j) is %j", (link, id) => {
  expect(youtubeId(link)).toBe(id);
});

test("a video's poster is its thumbnail, and other links have none", () => {
  expect(youtubePoster(`https://youtu.be/${ID}`)).toBe(
    `https://i.ytimg.com/vi/${ID}/hqdefault.jpg`,
  );
  expect(youtubePoster("https://clips.example/squat.mp4")).toBeNull();
});
