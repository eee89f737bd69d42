import { render, screen } from "@testing-library/react-native";
import { forgetAnswers } from "../../services/server-data/changes";
import { startServer } from "../../services/testing";
import { button, pass, press, pressBack, tap } from "../../ui/testing";
import { PurchasesScreen } from "./PurchasesScreen";

afterEach(() => forgetAnswers());

/** A sheet that has just opened takes no touches. */
const HELD_BACK_MS = 500;

const callbacks = { onBack: jest.fn(), onTalkAgain: jest.fn(), onLogout: jest.fn() };

test("nothing is sold yet, and only the sheet signs out", async () => {
  const { session, controls } = startServer();
  render(<PurchasesScreen {...session} {...callbacks} creditsRemaining={1} />);
  await pass();
  expect(screen.getByText("1 suggestions left")).toBeOnTheScreen();
  expect(screen.getByText("Signed in as Asha")).toBeOnTheScreen();

  const asked = controls.requests().length;
  await press("Get Pro Lifetime");
  expect(screen.getByText(/^Checkout is not open in this build yet/)).toBeOnTheScreen();
  expect(controls.requests()).toHaveLength(asked);

  await press("Sign out");
  await pressBack();
  await press("Sign out");
  await press("Stay signed in");
  expect(callbacks.onLogout).not.toHaveBeenCalled();
  await press("Sign out");
  await pass(HELD_BACK_MS);
  const [, inSheet] = screen.getAllByRole("button", { name: "Sign out" });
  // As with a server that doesn't answer.
  callbacks.onLogout.mockReturnValue(new Promise(() => {}));
  tap(inSheet);
  expect(callbacks.onLogout).toHaveBeenCalledTimes(1);
  expect(button("Sign out")).toBeDisabled();
});

test("who isn't signed in sees the plans alone", async () => {
  const { controls } = startServer();
  render(<PurchasesScreen apiBaseUrl="" deviceKey="" {...callbacks} creditsRemaining={null} />);
  await pass();
  expect(screen.getByText("— suggestions left")).toBeOnTheScreen();
  expect(screen.queryByText(/Signed in/)).toBeNull();
  expect(controls.requests()).toEqual([]);
});
