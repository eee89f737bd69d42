import { displayLine } from "./display-line";

const recording = (...messages: object[]) =>
  JSON.stringify({ kind: "zone-recording", zone_id: "z", messages });

test.each([
  ["words", " See {you} there ", "See {you} there"],
  ["a list of numbers", "[1, 2]", "[1, 2]"],
  ["a program's record", '{ "kind" : "poll"}', ""],
  ["a program's list", '[ {"a":1}]', ""],
  [
    "a recording's last words",
    recording({ text: "Ready?" }, { name: "Bo", text: '{"a":1}' }),
    "Zone recording · Someone: Ready?",
  ],
  ["a silent recording", recording(), "Zone recording"],
  ["a broken recording", '{"zone_id": 7', "Zone recording"],
  ["nothing", " \n", ""],
])("%s", (_, text, line) => {
  expect(displayLine(text)).toBe(line);
});
