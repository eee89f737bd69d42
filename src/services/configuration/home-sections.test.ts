import { parseLaunchConfig, placeAlsoWriteUnderVoice } from "./home-sections";

const usual = ["voice", "also_write", "keyboard"];

test.each([
  [{ sections: ["keyboard", "keyboard", "weather", "voice"] }, ["keyboard", "voice"]],
  [{ sections: ["weather"] }, usual],
  [{ sections: [] }, usual],
  ["no record", usual],
])("%j launches with %j", (answer, sections) => {
  expect(parseLaunchConfig(answer)).toEqual({ sections });
});

test.each([
  [
    ["also_write", "keyboard", "voice", "your_move"],
    ["keyboard", "voice", "also_write", "your_move"],
  ],
  [
    ["voice", "also_write", "keyboard"],
    ["voice", "also_write", "keyboard"],
  ],
  [
    ["also_write", "keyboard"],
    ["also_write", "keyboard"],
  ],
] as const)("%j is shown as %j", (sections, placed) => {
  expect(placeAlsoWriteUnderVoice(sections)).toEqual(placed);
});
