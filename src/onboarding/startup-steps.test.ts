import type { GrantKind } from "../services/grants/grants";
import { defaultIosGrantGuideSteps, platformGrantGuideSteps } from "./setup-plans";
import { filterUngrantedGrantGuideSteps, includeStartupGrant } from "./startup-steps";
import { grantsOfStep } from "./wizard-step";

const OFF = {
  mic: false,
  location: false,
  enableIme: false,
  defaultIme: false,
  accessibility: false,
  fullAccess: false,
};
const KEYBOARD_PAGE: GrantKind[] = ["enableIme", "defaultIme", "mic"];

test.each<[GrantKind[], boolean, GrantKind[]]>([
  [[], false, ["accessibility", ...KEYBOARD_PAGE]],
  [["accessibility"], true, KEYBOARD_PAGE],
  [["mic", "enableIme"], false, ["accessibility", ...KEYBOARD_PAGE]],
  [["enableIme", "defaultIme"], false, KEYBOARD_PAGE],
  [["enableIme", "defaultIme", "mic"], false, []],
  [["enableIme", "defaultIme", "mic"], true, ["accessibility"]],
  [["enableIme", "defaultIme", "mic", "accessibility"], true, []],
])("with %j on, and a service that reads chats %s, the start asks for %j", (on, reads, asked) => {
  const granted = { ...OFF, ...Object.fromEntries(on.map((kind) => [kind, true])) };
  const left = filterUngrantedGrantGuideSteps(platformGrantGuideSteps(), granted, reads);
  expect(left.flatMap(grantsOfStep)).toEqual(asked);
});

test("full access is shown only while it is off, and the microphone comes along", () => {
  const grantsLeft = (granted: Partial<typeof OFF>) =>
    filterUngrantedGrantGuideSteps(
      defaultIosGrantGuideSteps(),
      { ...OFF, ...granted },
      false,
    ).flatMap(grantsOfStep);
  expect(grantsLeft({ mic: true })).toEqual(["fullAccess", "mic"]);
  expect(grantsLeft({ fullAccess: true })).toEqual(["mic"]);
});

test.each([
  ["mic", false, false, false],
  ["location", false, false, false],
  ["accessibility", false, false, true],
  ["accessibility", false, true, false],
  ["enableIme", false, false, true],
  ["defaultIme", true, false, false],
  ["fullAccess", true, true, true],
] as const)(
  "%s off, accessibility %s, keyboard ready %s: asked for %s",
  (grant, accessibilityOn, keyboardReady, asked) => {
    const state = { grant, accessibilityOn, keyboardReady };
    expect(includeStartupGrant({ ...state, granted: false })).toBe(asked);
    expect(includeStartupGrant({ ...state, granted: true })).toBe(false);
  },
);
