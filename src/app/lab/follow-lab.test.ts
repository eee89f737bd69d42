import { fakeKeyboardSide } from "../../platform/testing";
import { createShell } from "../create-shell";
import { followLab } from "./follow-lab";
import { publishLabAppearance, publishLabScreen } from "./ui-lab";

const { stored } = fakeKeyboardSide();
const shell = createShell();
const { navigation, appearance } = shell;
const shown = () => navigation.get().overlay.kind;

beforeEach(() => {
  globalThis.__KIRU_UI_LAB__ = true;
});

test("the lab's page changes the screen and the look, until the app goes", () => {
  const stop = followLab(shell);
  publishLabScreen("store");
  publishLabScreen("interests");
  expect(navigation.get()).toMatchObject({
    overlay: { kind: "wizard", mode: "interestsOnly" },
    history: [],
  });
  publishLabScreen("keyboard");
  expect(shown()).toBe("wizard");

  publishLabAppearance("light");
  expect(appearance.get()).toBe("light");
  expect(stored.get("appearance")).toBe("light");

  stop();
  publishLabScreen("notices");
  expect(shown()).toBe("wizard");
});

test("nothing that is published outside the lab arrives", () => {
  const stop = followLab(shell);
  publishLabScreen("home");
  globalThis.__KIRU_UI_LAB__ = false;
  publishLabScreen("notices");
  expect(shown()).toBe("none");
  stop();
});
