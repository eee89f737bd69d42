import { render, screen } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { holdCalls, startServer } from "../../../services/testing";
import { button, pass, press, tap } from "../../../ui/testing";
import { joinBattle, loadBattle, reportCheck } from "../../core/clients/battles-client";
import { createLiveRecord } from "../../core/live/live-record";
import { RaiseSheet } from "./RaiseSheet";

const { signIn, controls } = startServer();

/** Leo, with 20 volts in his purse, looks on while Asha fights Ishita. */
async function openSheet() {
  controls.reset();
  const session = signIn("leo@kiru.example");
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 30 });
  const asha = signIn("asha@kiru.example");
  await joinBattle(asha, id);
  await reportCheck(asha, id, { frame: true, brightness: true, distance: true });
  controls.advanceTime(30_000);
  const read = () => loadBattle(session, id);
  const live = createLiveRecord(await read(), read);
  const draw = () => render(<RaiseSheet session={session} live={live} isOpen onClose={() => {}} />);
  draw();
  await pass(500);
  return { path: `/api/v1/battlezone/battles/${id}/`, draw };
}

const raises = () => controls.requests().filter(({ path }) => path.endsWith("/raise/")).length;

/** The connection breaks at the next raise, before or after the server has heard of it. */
function loseNextRaise({ isHeard }: { isHeard: boolean }) {
  const calls = jest.mocked(globalThis.fetch);
  const reachServer = calls.getMockImplementation();
  calls.mockImplementation(async (url, options) => {
    if (!String(url).endsWith("/raise/")) return reachServer?.(url, options) as Promise<Response>;
    if (isHeard) await reachServer?.(url, options);
    calls.mockImplementation(reachServer);
    throw new TypeError("Network request failed");
  });
}

test("who follows both fighters chooses one, and stays with them", async () => {
  await openSheet();
  expect(screen.getByText("You cannot send")).toBeOnTheScreen();
  await press("Follow Asha Menon");
  await press(/^Follow /);
  expect(screen.queryByText("You cannot send")).toBeNull();
  await press("More volts");
  await press("Send volts on Asha Menon");
  expect(screen.getByLabelText("Purse, 18 volts")).toBeOnTheScreen();
  expect(screen.getByText("You have put in 2")).toBeOnTheScreen();
  expect(screen.getByLabelText("1 volt")).toBeOnTheScreen();
  expect(button(/^Asha Menon, 2/)).toBeDisabled();
  expect(button("Fewer volts")).toBeDisabled();
});

test("a double tap raises once, and a screen reader says so", async () => {
  const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility").mockClear();
  await openSheet();
  await press("Follow Asha Menon");
  const send = "Send volts on Asha Menon";
  await press(send);
  tap(button(send));
  await pass();
  expect(raises()).toBe(1);
  expect(spoken.mock.calls).toEqual([["You have put in 1"]]);
});

test.each([
  { isHeard: true, put: "You have put in 2", left: "1 volt", isFailure: false },
  { isHeard: false, put: /^Each send/, left: "2 volts", isFailure: true },
])("a raise without an answer is looked up: $isHeard", async (lost) => {
  await openSheet();
  await press("Follow Asha Menon");
  await press("More volts");
  loseNextRaise(lost);
  await press("Send volts on Asha Menon");
  await pass(500);
  expect(screen.getByText(lost.put)).toBeOnTheScreen();
  expect(screen.getByLabelText(lost.left)).toBeOnTheScreen();
  expect(screen.queryByRole("alert") !== null).toBe(lost.isFailure);
});

test("other volts than those whose answer was lost are sent as well", async () => {
  const { path } = await openSheet();
  await press("Follow Asha Menon");
  loseNextRaise({ isHeard: true });
  controls.answerNext({ path, method: "GET", status: 502, text: "" });
  await press("Send volts on Asha Menon");
  screen.getByRole("alert");
  await press("More volts");
  await press("Send volts on Asha Menon");
  await pass(500);
  screen.getByText("You have put in 3");
  expect(screen.queryByRole("alert")).toBeNull();
});

test("volts that are on their way are spent once, also by who opens the fight anew and sends them again", async () => {
  const { draw } = await openSheet();
  await press("Follow Asha Menon");
  const letGo = holdCalls("POST", "/raise/");
  await press("Send volts on Asha Menon");
  screen.unmount();
  draw();
  await press("Send volts on Asha Menon");
  letGo();
  await pass(500);
  expect(raises()).toBe(1);
  expect(screen.getByLabelText("Purse, 19 volts")).toBeOnTheScreen();
});
