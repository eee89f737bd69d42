import { pageParameter } from "../../platform/app-life/page-address";
import { isBattleLabScreen } from "./battle-screens";
import { LAB_SCREEN_IDS } from "./lab-screens";
import { labScreenToState, labStartState } from "./lab-state";

jest.mock("../../platform/app-life/page-address");

test("every screen of the shell opens, and no other", () => {
  const others = LAB_SCREEN_IDS.filter((id) => !labScreenToState(id));
  expect(others).toEqual(["keyboard", ...LAB_SCREEN_IDS.filter(isBattleLabScreen)]);
  expect(labScreenToState("constructor")).toBeNull();
  expect(labScreenToState("profile")).toMatchObject({
    overlay: { kind: "voice", mode: "you" },
    history: [],
    place: "home",
  });
});

test.each([
  ["assistant", true, "assistant"],
  ["writer", true, "none"],
  ["matches", true, "none"],
  // It can be switched to, but not started with.
  ["interests", true, undefined],
  ["keyboard", true, undefined],
  [null, true, undefined],
  ["assistant", "true", undefined],
  ["assistant", 1, undefined],
  ["assistant", undefined, undefined],
])("?screen=%s, with the lab set to %j, starts on %s", (screen, lab, kind) => {
  jest.mocked(pageParameter).mockReturnValue(screen);
  globalThis.__KIRU_UI_LAB__ = lab;
  expect(labStartState()?.overlay.kind).toBe(kind);
});
