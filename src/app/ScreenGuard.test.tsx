import { render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import * as crashes from "../platform/app-life/crash-reports";
import { fakeKeyboardSide } from "../platform/testing";
import { press } from "../ui/testing";
import { createShell } from "./create-shell";
import { OVERLAYS } from "./overlays/overlays";
import { ScreenGuard } from "./ScreenGuard";
import { ShellScreen } from "./ShellScreen";
import { ShellProvider } from "./shell";
import { initialShellState, pushOverlay } from "./shell-state";

const report = jest.spyOn(crashes, "reportCrash");
// React tells the console of every failure that a screen is kept from spreading.
beforeEach(() => jest.spyOn(console, "error").mockImplementation(() => {}));

test("a screen that fails can be tried again, and the next one gets a chance of its own", async () => {
  const guard = (shows: string) => (
    <ScreenGuard shows={shows}>
      <Fickle mood={mood} />
    </ScreenGuard>
  );
  const mood = { isBroken: true };
  const { rerender } = await render(guard("a"));
  expect(screen.getByRole("heading", { name: "This screen failed" })).toBeOnTheScreen();
  expect(report).toHaveBeenCalledWith(new Error("Broken"));

  await press("Try again");
  expect(screen.queryByText("Fine")).toBeNull();
  mood.isBroken = false;
  await rerender(guard("b"));
  expect(screen.getByText("Fine")).toBeOnTheScreen();
});

test("from an overlay that fails the way leads back to the one below", async () => {
  fakeKeyboardSide();
  jest.replaceProperty(OVERLAYS, "dashboard", {
    movesItself: true,
    draw: () => <Fickle mood={{ isBroken: true }} />,
  });
  jest.replaceProperty(OVERLAYS, "settings", {
    movesItself: true,
    draw: () => <Text>Settings</Text>,
  });
  const shell = createShell();
  shell.ready.set(true);
  const settings = initialShellState({ kind: "settings" });
  shell.navigation.set(pushOverlay(settings, { kind: "dashboard" }));
  await render(
    <ShellProvider value={shell}>
      <ShellScreen />
    </ShellProvider>,
  );
  await press("Back");
  expect(screen.getByText("Settings")).toBeOnTheScreen();
});

function Fickle({ mood }: { mood: { isBroken: boolean } }) {
  if (mood.isBroken) throw new Error("Broken");
  return <Text>Fine</Text>;
}
