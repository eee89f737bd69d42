import { newsOf } from "./control-news";

const like = { "aria-label": "Like", "aria-valuetext": "3" };

test.each([
  ["nothing new", like, ""],
  ["only the value when the name is the same", { ...like, "aria-valuetext": "4" }, "4"],
  ["name and value", { "aria-label": "Unlike", "aria-valuetext": "4" }, "Unlike, 4"],
  ["nothing while it is at it", { "aria-label": "Liking", "aria-busy": true }, ""],
  ["nothing in dots", { "aria-label": "…" }, ""],
  ["nothing that is told as its state", { "aria-label": "Liked", "aria-selected": true }, ""],
  ["that it is chosen no more", { "aria-label": "Mic off", "aria-selected": false }, "Mic off"],
])("of a control whoever listens hears %s", (_what, now, expected) => {
  expect(newsOf(like, now)).toBe(expected);
});
