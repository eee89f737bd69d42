/*
 * Checks which languages the translate page offers and which one is chosen as the stored list
 * changes. Each test opens the page with a stored list, then changes that list and signals a
 * return to the app, which makes the page look again.
 */
import { act, render, screen } from "@testing-library/react-native";
import type { createListeners } from "../../platform/store";
import { fakeKeyboardSide } from "../../platform/testing";
import { pass, press } from "../../ui/testing";
import { TranslateView } from "./TranslateView";

// Jest lifts this call above the imports, so the factory has to fetch the store itself.
jest.mock("../../platform/app-life/app-state", () => {
  const returns = jest.requireActual("../../platform/store").createListeners();
  return { returns, onAppActive: returns.subscribe };
});
const { returns } = jest.requireMock<{ returns: ReturnType<typeof createListeners<boolean>> }>(
  "../../platform/app-life/app-state",
);

const LANGUAGES = ["English", "Hindi", "Hinglish", "French", "Tamil"];
/**
 * The result follows the order of LANGUAGES, not that of the screen. A language shown twice fails
 * too, as queryByRole throws on two matches.
 */
const shown = () => LANGUAGES.filter((name) => screen.queryByRole("button", { name }));
const chosen = () =>
  LANGUAGES.filter((name) => screen.queryByRole("button", { name, selected: true }));

async function open(stored: string, tone?: string) {
  const phone = fakeKeyboardSide({ translate_languages: stored });
  const props = { apiBaseUrl: "", deviceKey: "", onBack: () => {}, tone };
  render(<TranslateView {...props} languages='["english","hindi"]' />);
  await pass();
  return async (changed: string) => {
    phone.stored.set("translate_languages", changed);
    await act(async () => returns.tell(true));
  };
}

test("the languages follow the keyboard's list, and the choice stays while they have it", async () => {
  // Spaces and case are ignored, the repeated French counts once, and the unknown klingon is
  // dropped.
  const returnWith = await open('[" French", "french", "TAMIL", "klingon"]');
  expect(shown()).toEqual(["French", "Tamil"]);
  expect(chosen()).toEqual(["French"]);

  await press("Tamil");
  await returnWith('["hindi", "tamil"]');
  expect(chosen()).toEqual(["Tamil"]);
  await returnWith('["hindi", "french"]');
  expect(chosen()).toEqual(["Hindi"]);
  // A value that is not a list falls back to the languages prop.
  await returnWith("no list");
  expect(shown()).toEqual(["English", "Hindi"]);
});

test("the language asked for is chosen anew with each look at the list", async () => {
  const returnWith = await open('["french", "tamil"]', " Tamil");
  expect(chosen()).toEqual(["Tamil"]);
  await press("French");
  await returnWith('["french", "tamil"]');
  expect(chosen()).toEqual(["Tamil"]);
});
