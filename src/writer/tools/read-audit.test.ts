import { readAudit } from "./read-audit";

const lines = (...tones: string[]) => tones.map((tone, at) => ({ text: `${at}`, tone, kind: "" }));

test.each([
  [
    "roles in any letter case",
    "",
    lines("Softer", "VERDICT", "natural"),
    "1",
    "2",
    "0",
    ["0", "2"],
  ],
  ["a reminder before any line", "R", lines("verdict", "natural"), "R", "1", "", ["1"]],
  ["lines without roles by their order", "", lines("", "", ""), "0", "1", "2", ["0", "1", "2"]],
  ["a verdict alone", "", lines("verdict"), "0", "", "", []],
])("reads %s", (_, reminder, results, verdict, natural, softer, alternatives) => {
  expect(readAudit({ results, reminder })).toEqual({ verdict, natural, softer, alternatives });
});
