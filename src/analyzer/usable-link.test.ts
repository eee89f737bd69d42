import { usableLink } from "./usable-link";

test.each([
  [" instagram.com/reel/Cx9 ", "https://instagram.com/reel/Cx9"],
  ["HTTP://youtu.be/dQw4w9WgXcQ?t=4", "HTTP://youtu.be/dQw4w9WgXcQ?t=4"],
  ["https://clips.example:8080/a#b", "https://clips.example:8080/a#b"],
  ["देखो https://youtu.be/dQw4w9WgXcQ। अच्छा है", "https://youtu.be/dQw4w9WgXcQ"],
  ["", ""],
  ["reel", ""],
  ["look at instagram.com/reel/Cx9", ""],
  ["https://localhost/reel", ""],
  ["ftp://clips.example/a", ""],
  ["kiru://find/7.x", ""],
  ["https://", ""],
  ["...", ""],
])("%j can be analyzed as %j", (typed, link) => expect(usableLink(typed)).toBe(link));
