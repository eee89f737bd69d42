import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Dimensions } from "react-native";
import { forgetDrafts } from "../../../services/drafts";
import { holdCalls, startServer } from "../../../services/testing";
import { OnScreen } from "../../../ui/on-screen";
import { button, pass, press, pressBack, takesTouches } from "../../../ui/testing";
import { type Battle, joinBattle, sendBattleChat } from "../../core/clients/battles-client";
import { BattleChat } from "./BattleChat";

const { session, signIn, controls } = startServer();
const grant = jest.fn();
const grants = { busyKey: "", error: "", grant };
const setHeight = (height: number) =>
  Dimensions.set({ window: { width: 412, height, scale: 2, fontScale: 1 } });
beforeEach(() => {
  setHeight(1100);
  grant.mockClear();
  forgetDrafts();
});

const chatOf = (battle: Battle, isOnScreen = true) => (
  <OnScreen value={isOnScreen}>
    <BattleChat session={session} battle={battle} grants={grants} />
  </OnScreen>
);

/** The chat of a fight of one's own, with somebody who listens. */
async function open() {
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 600 });
  const leo = signIn("leo@kiru.example");
  await joinBattle(leo, id);
  const battle = await joinBattle(session, id);
  const view = render(chatOf(battle));
  await pass();
  const say = async (count: number) => {
    for (let line = 1; line <= count; line++) await sendBattleChat(leo, id, `Line ${line}`);
  };
  return { battle, view, say, chat: `/api/v1/battlezone/battles/${id}/chat/` };
}
const field = () => screen.getAllByLabelText("Battle message")[0];
const type = (text: string) => fireEvent.changeText(field(), text);
const reads = (path: string) =>
  controls.requests().filter((asked) => asked.method === "GET" && asked.path === path).length;

test("what is typed during a send stays, and so does what couldn't be sent", async () => {
  const { chat } = await open();
  type("  ");
  expect(button("Send message")).toBeDisabled();

  const letGo = holdCalls("POST", chat);
  type(" Go! ");
  await press("Send message");
  const before = reads(chat);
  await pass(6000);
  expect(reads(chat)).toBe(before);
  expect(field()).toHaveProp("value", "");
  type("Lower!");
  expect(button("Send message")).toBeDisabled();
  letGo();
  await pass(2000);
  expect(field()).toHaveProp("value", "Lower!");
  expect(screen.getAllByText(/Go!/)).toHaveLength(1);

  controls.answerNext({ path: chat, method: "POST", status: 503, body: { detail: "Busy" } });
  const letGoAgain = holdCalls("POST", chat);
  await press("Send message");
  type("And hold");
  letGoAgain();
  await pass();
  expect(screen.getByRole("alert")).toHaveTextContent("Busy");
  expect(field()).toHaveProp("value", "Lower! And hold");
});

test("nothing is asked out of sight; on return all that was missed comes at once", async () => {
  const { battle, view, say, chat } = await open();
  await say(1);
  await pass(2000);
  view.rerender(chatOf(battle, false));
  await say(70);
  const before = reads(chat);
  await pass(10_000);
  expect(reads(chat)).toBe(before);
  view.rerender(chatOf(battle));
  await pass();
  expect(screen.getByText(/Line 70/)).toBeOnTheScreen();
  expect(reads(chat)).toBe(before + 3);
});

test("the phone's back closes the whole chat, which shows what the dock has no room for", async () => {
  const { say } = await open();
  await say(6);
  await pass(2000);
  expect(screen.queryByText(/Line 2/)).toBeNull();
  await press("See all messages");
  await pass(1000);
  expect(screen.getByText("Line 2")).toBeOnTheScreen();
  await pressBack();
  await pass(1000);
  expect(screen.queryByText(/Line 2/)).toBeNull();
});

test("a host gives roles to others, but not in the moment in which a new line moves them", async () => {
  const { battle, say } = await open();
  await say(1);
  await pass(2000);
  await press("Make Listener a speaker");
  const leo = battle.people.find(({ is_you }) => !is_you);
  expect(grant).toHaveBeenCalledWith("speaker", leo);
  type("Welcome");
  await press("Send message");
  expect(takesTouches(button(/speaker/))).toBe(false);
  await pass(500);
  expect(takesTouches(button(/speaker/))).toBe(true);
});

test.each([
  ["one row", 640, /Open chat/],
  ["a field", 900, "See all messages"],
])(
  "opened from %s, the whole chat stays until the user closes it or fights",
  async (_, height, name) => {
    setHeight(height);
    const { battle, view, say } = await open();
    const guest = { ...battle, you_are_host: false };
    view.rerender(chatOf(guest));
    await say(6);
    await pass(2000);
    const isWhole = () => screen.queryByText("Line 1") !== null;

    await press(name);
    await pass(1000);
    expect(isWhole()).toBe(true);
    view.rerender(chatOf(battle));
    for (const other of [1100, 640]) {
      act(() => setHeight(other));
      expect(isWhole()).toBe(true);
    }
    await press("Close");
    await pass(1000);
    expect(isWhole()).toBe(false);

    await press(/Open chat/);
    view.rerender(chatOf({ ...battle, fight: { ...battle.fight, phase: "live" } }));
    await pass(1000);
    expect(isWhole()).toBe(false);
  },
);

test("on a low screen the chat is one row, and roles are given where all of it shows", async () => {
  setHeight(640);
  const { say } = await open();
  await say(2);
  await pass(2000);
  expect(screen.queryByLabelText("Battle message")).toBeNull();
  expect(screen.queryByRole("button", { name: "Make Listener a host" })).toBeNull();
  await press("Latest from Listener. Line 2. Open chat.");
  await pass(1000);
  expect(screen.getByLabelText("Battle message")).toBeOnTheScreen();
  expect(screen.getAllByRole("button", { name: "Make Listener a host" })).toHaveLength(2);
});
