import { LONGEST_NOTE, typedFind } from "./typed-find";

const url = "https://youtu.be/dQw4w9WgXcQ";

test.each([
  [` ${url} `, { url }, ""],
  [`${url} so good, watch it with Amma`, { url }, "so good, watch it with Amma"],
  [`“${url}”… 見て。`, { url }, "見て。"],
  [`अम्मा के साथ देखो:\n${url}।`, { url }, "अम्मा के साथ देखो:"],
  [`${url}🔥`, { url }, "🔥"],
  [`See ${url} before eight`, { url }, `See ${url} before eight`],
  [`(${url})`, { url }, ""],
  [`\u200e${url}\u200e`, { url }, ""],
  ["youtu.be/dQw4w9WgXcQ", { url }, ""],
  ["Paint it green\nhttps://", { text: "Paint it green\nhttps://" }, ""],
])("%j is kept as %j with the note %j", (typed, find, note) => {
  expect(typedFind(typed)).toEqual({ find: { ...find, source_app: "kiru" }, note });
});

test("more words than a note can hold stay beside their link", () => {
  const text = `${"x".repeat(LONGEST_NOTE + 1)} ${url}`;
  expect(typedFind(text)).toEqual({ find: { url, text, source_app: "kiru" }, note: "" });
});
