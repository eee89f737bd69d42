/*
 * Checks which post texts count as a recording and what is made of its fields. A wrong kind or
 * zone id turns the whole text down with null, whereas bad lines are dropped and other bad fields
 * get defaults.
 */
import { parseZoneRecording } from "./zone-recording";

/**
 * The given fields are spread last, so a case can override the kind or the zone.
 */
const post = (fields: object) =>
  JSON.stringify({ kind: "zone-recording", zone_id: "7", ...fields });

// Lines stay in the order of the list and aren't sorted by `at`: "4" is a string and becomes 0,
// yet its line stays second.
test("a recording brings its lines in the order they were said", () => {
  const messages = [
    { at: 2.5, name: " Ana ", text: " hi " },
    { at: "4", name: " ", text: "who?" },
    { at: 5, name: "Ana", text: "  " },
    null,
    9,
    "text",
    { at: 1, name: 3, text: "late" },
  ];
  expect(parseZoneRecording(post({ url: "https://a.example/v.webm", messages }))).toEqual({
    zoneId: "7",
    url: "https://a.example/v.webm",
    messages: [
      { at: 2.5, name: "Ana", text: "hi" },
      { at: 0, name: "Someone", text: "who?" },
      { at: 1, name: "Someone", text: "late" },
    ],
  });
});

test.each([
  ["only what it must", post({})],
  ["blanks around it", ` \n${post({})}\n `],
  ["fields of the wrong kind", post({ url: 5, messages: { text: "hi" } })],
])("a recording with %s is one without lines", (_, text) => {
  expect(parseZoneRecording(text)).toEqual({ zoneId: "7", url: "", messages: [] });
});

test.each([
  ["a plain text", "zone-recording"],
  ["nothing", ""],
  ["a post without a text", undefined],
  ["a list", `[${post({})}]`],
  ["a number for a zone", post({ zone_id: 7 })],
  ["another kind", post({ kind: "Zone-Recording" })],
  ["words after it", `${post({})} look!`],
  ["a broken record", post({}).slice(0, -1)],
  ["endless brackets", '{"a":'.repeat(1_000_000)],
])("%s is no recording", (_, text) => {
  expect(parseZoneRecording(text)).toBeNull();
});
