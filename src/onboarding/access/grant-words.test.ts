import type { GrantKind } from "../../services/grants/grants";
import { grantGuideIsSkippable } from "./grant-guides";
import { grantHint, grantLabel, grantNoun, grantState } from "./grant-words";
import { defaultGrantsTitle } from "./grants-page-words";
import { accessibilityGrantedFrom, requiredGrantsSatisfied } from "./required-grants";

test.each([
  ["enableIme", true, "Ready"],
  ["mic", true, "On"],
  ["enableIme", false, "Off"],
] as const)("%s when on is %p reads %s", (kind, on, word) => {
  expect(grantState(kind, on)).toBe(word);
});

test.each(["camera", "constructor"] as string[] as GrantKind[])(
  "%s, which is no grant, has no words",
  (kind) => {
    expect([grantLabel(kind), grantNoun(kind), grantHint(kind)]).toEqual(["", "", ""]);
  },
);

test.each<[GrantKind[], string]>([
  [["accessibility"], "KIRU ZOLT"],
  [["fullAccess"], "Full Access"],
  [["fullAccess", "defaultIme"], "Keyboard Access"],
  [["mic"], "Permissions"],
  [["accessibility", "mic"], "Permissions"],
])("a page for %j is called %s", (kinds, title) => {
  expect(defaultGrantsTitle(kinds)).toBe(title);
});

test.each([
  [["mic", "accessibility"], {}, true],
  [["fullAccess"], {}, false],
  [["fullAccess", "mic"], { fullAccess: "denied", mic: true }, false],
  [["fullAccess"], { fullAccess: true }, true],
  [["fullAccess"], { fullAccess: "granted" }, true],
] as const)("a page for %j with %j lets go on: %p", (kinds, states, satisfied) => {
  expect(requiredGrantsSatisfied(kinds, states)).toBe(satisfied);
});

test("accessibility counts as granted in both spellings", () => {
  expect(accessibilityGrantedFrom({ accessibility: "granted" })).toBe(true);
  expect(accessibilityGrantedFrom({ accessibility: "denied", fullAccess: true })).toBe(false);
});

test.each([
  ["mic", false, true],
  ["fullAccess", undefined, false],
  ["fullAccess", true, true],
] as const)("the guide to %s, marked %p, can be skipped: %p", (kind, marked, skippable) => {
  expect(grantGuideIsSkippable(kind, marked)).toBe(skippable);
});
