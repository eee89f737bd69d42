/*
 * Runs the whole dashboard against a test server and a fake keyboard side, with mocks for its
 * callbacks. The helper opens the screen and lets the first answers arrive; the tests then press
 * switches or pull to refresh and look at what is shown and called.
 */
import { render, screen } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { forgetAnswers } from "../../services/server-data/changes";
import { DEFAULT_CONFIG } from "../../services/shared-store/shared-config";
import { startServer } from "../../services/testing";
import { pass, press, pull } from "../../ui/testing";
import { DashboardScreen } from "./DashboardScreen";

// Answers are kept outside the components, so without this one test's persona could reach the
// next.
afterEach(() => forgetAnswers());

async function open() {
  // Has to come before the render, because the switch card asks for the grants as soon as it is
  // mounted.
  fakeKeyboardSide();
  const { session, controls } = startServer();
  const callbacks = {
    onBack: jest.fn(),
    onOpenStore: jest.fn(),
    onOpenKeyboard: jest.fn(),
    onEditTone: jest.fn(),
    onToggleSuggestions: jest.fn(),
    onToggleHaptic: jest.fn(),
  };
  render(
    <DashboardScreen {...session} {...callbacks} config={DEFAULT_CONFIG} creditsRemaining={null} />,
  );
  await pass();
  return { ...callbacks, controls };
}

const isOn = (name: string) => screen.queryByRole("switch", { name, checked: true }) !== null;

test("the keyboard switch tells what the phone says, and leads to its settings only to switch on", async () => {
  const { onOpenKeyboard } = await open();
  expect(isOn("Keyboard")).toBe(false);
  await press("Keyboard", "switch");
  expect(isOn("Keyboard")).toBe(true);
  // This second press switches off, which must not lead to the settings: the count below stays at
  // 1.
  await press("Keyboard", "switch");
  expect(onOpenKeyboard).toHaveBeenCalledTimes(1);
});

test("the other switches wait for the store, and how the user sounds outlives a failed refresh", async () => {
  const { controls, onToggleSuggestions } = await open();
  await press("Suggestions", "switch");
  expect(onToggleSuggestions).toHaveBeenCalledWith(false);
  // Still on, because the mock stores nothing and the config prop hasn't changed.
  expect(isOn("Suggestions")).toBe(true);

  // The children are the opening quote, the voice and the closing quote, joined here to the full
  // text. It must differ from the fallback, or the check after the failed refresh would prove
  // nothing about the server's answer.
  const voice = screen.getByText(/^“.+”$/).props.children.join("");
  expect(voice).not.toContain("dry, short, and a little flirty");
  controls.answerNext({ path: "/api/v1/persona/me", status: 500 });
  await pull();
  expect(screen.getByText(voice)).toBeOnTheScreen();
});
