/*
 * Runs the app on a simulated Android phone under Jest's fake clock, and checks touch, text
 * fields, the keyboard and leaving the app. `open` starts the phone on a lab screen or the app
 * itself and makes the first presses. The tests then press and type, let time go by with `pass`,
 * and read the views afterwards. Without `pass` no timer fires, so it stands between an action and
 * the check of what comes of it. The last test makes its own server and store, because they must
 * outlive a phone.
 */
import { createServer } from "../server/app";
import { createHostStore } from "../src/platform/keyboard-side/testing";
import { faultsIn } from "./phone/faults";
import { isControl, nameOf } from "./phone/finger";
import { type OnlineOptions, startOnlinePhone } from "./phone/network";
import { AT_HOME } from "./phone/phone";

// What Android does by rules of its own, and a browser never shows.

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 24, 10) }));
/**
 * The asynchronous form lets promises settle between timers, which answers from the server depend
 * on.
 */
const pass = (ms = 3000) => jest.advanceTimersByTimeAsync(ms);

/** A phone that shows a screen of the lab, or the app itself, after these presses. */
async function open(lab?: string, presses: string[] = [], options: OnlineOptions = {}) {
  const phone = startOnlinePhone("asha@kiru.example", { ...options, lab });
  await pass(5000);
  for (const press of presses) {
    phone.press(press);
    await pass();
  }
  return {
    ...phone,
    /** What stands in the field, which Android keeps by itself. */
    textIn: (label: string) => phone.screen.stateOf(phone.viewNamed(label)).text,
  };
}

test("a button that has rested takes a finger on all of it, and says that it rests no more", async () => {
  const phone = await open("login", ["Continue with email"]);
  // The view is looked up at each call, so the check after typing doesn't ask one found earlier.
  const signIn = () => phone.viewNamed("Sign in");
  expect(phone.screen.stateOf(signIn()).isEnabled).toBe(false);
  phone.type("Email", "asha@kiru.example");
  phone.type("Password", "hampi-2026");
  await pass();
  expect(phone.finger.shareOf(signIn())).toBe(1);
  expect(faultsIn(phone)).toEqual([]);
});

test("each new message comes into sight, also where the phone hears of it before it stands there", async () => {
  const { type, press, placeOf } = await open("room");
  const seen: boolean[] = [];
  for (let line = 1; line <= 6; line += 1) {
    type("Message", `Line ${line}`);
    press("Send message");
    await pass();
    // Each line is looked for before the next is sent, as later messages may push it out of sight.
    // Collecting the results shows in a failure which of the six was missed.
    seen.push(placeOf(`Line ${line}`) !== undefined);
  }
  expect(seen).toEqual(Array(6).fill(true));
});

test("a message that fails comes back to who types on, between two letters", async () => {
  const { type, press, textIn, controls } = await open("room");
  const path = "/api/v1/finds/rooms/room-joined/posts";
  // Twenty failures in a row leave no room for a repeated try to succeed while the test runs.
  controls.answerNext({ path, method: "POST", status: 500, delayMs: 100, times: 20 });
  type("Message", "Meet at five");
  press("Send message");
  // Typing starts 610 ms after the send. The 18 letters, 13 ms apart, take 234 ms, so they cover
  // the time up to 844 ms, and a message that comes back then falls between two of them.
  await pass(610);
  for (const letter of "and bring the salt") {
    // The letter is added to what the field holds now. Adding it to a text kept by the test would
    // wipe out a message that had just come back.
    type("Message", `${textIn("Message")}${letter}`);
    await pass(13);
  }
  await pass(10_000);
  expect(textIn("Message")).toBe("Meet at five\nand bring the salt");
});

test("a web address in a message opens by a press on its words, and not beside them", async () => {
  const opened: string[] = [];
  // This host module takes the place of Android's and notes each address the app wants opened.
  const IntentAndroid = {
    getInitialURL: async () => "",
    openURL: (url: string) => opened.push(url),
  };
  const phone = await open("assistant", [], { host: { IntentAndroid } });
  const address = "https://example.org/hampi";
  phone.type("Message the assistant", `See ${address}`);
  await pass();
  phone.press("Send");
  await pass(8000);
  const { x = 0, y = 0 } = phone.placeOf(address) ?? {};
  // This tap is at the height of the address but 100 to its left. The press that follows proves
  // that the link does work, so the empty list means something.
  phone.tap({ x: x - 100, y });
  await pass();
  expect(opened).toEqual([]);
  phone.press(address);
  await pass();
  expect(opened).toEqual([address]);
});

test("a new collection can be named on a low phone, whose keyboard leaves no room for buttons", async () => {
  const { press, type, textIn, viewNamed } = await open(
    "find",
    ["Move", "Move to another collection"],
    { height: 600 },
  );
  const field = viewNamed("New collection name");
  press("New collection name");
  await pass();
  // The same tag means the same native view. A field built anew as the keyboard comes would lose
  // the focus and whatever was typed.
  expect(viewNamed("New collection name").tag).toBe(field.tag);
  type("New collection name", "Ferns");
  await pass();
  expect(textIn("New collection name")).toBe("Ferns");
});

test.each([
  ["room", ["Add"]],
  [undefined, ["All Battlezone", "Profile", "Open community", "Add a link", "Add an image"]],
])(
  "on a low phone a message is typed above the keyboard, whatever is open: %s %j",
  async (lab, presses) => {
    const { press, placeOf } = await open(lab, presses, { width: 320, height: 600, letters: 1.3 });
    press("Message");
    await pass();
    expect(placeOf("Message")).toBeDefined();
  },
);

test("who has chosen the day of a fight sees that its time is missing, also in large letters", async () => {
  const ways = ["Fighters", "Open Amara Eze's profile, Midwife", "Challenge Amara Eze now"];
  const { press, placeOf } = await open(undefined, ["Vazuva Vive", ...ways], { letters: 1.3 });
  press("15 minutes");
  await pass();
  // A length alone doesn't bring up the hint about the time; it has to appear once the day is
  // chosen as well.
  expect(placeOf("Set the time")).toBeUndefined();
  press("Tomorrow");
  await pass();
  expect(placeOf("Set the time")).toBeDefined();
});

test("a row says in one line that it is done, though its button was narrower", async () => {
  const { finger, views, screen } = await open(undefined, [
    "Picture book people, 1 new",
    "Room details",
  ]);
  // Several rows may have a "Remove", and the last one is taken. The search is handed over as a
  // function, and `slice` gives an empty list if nothing matches.
  finger.press(() =>
    views()
      .filter((view) => isControl(view) && nameOf(view) === "Remove")
      .slice(-1),
  );
  await pass();
  const told = views().filter(({ view }) => view === "RCTText");
  // Whole lines are compared, as laid out. In a space as narrow as the old button the word could
  // break into "Remove" and "d", and neither line would match.
  expect(told.flatMap((text) => screen.layout.textIn(text).lines)).toContain("Removed");
});

test.each([
  ["comes back", false],
  ["was ended there", true],
])("a note that is typed as another app comes is saved once this one %s", async (_, isEnded) => {
  const server = createServer();
  const auth_device_key = server.controls.signIn("asha@kiru.example");
  const headers = { Authorization: `Bearer ${auth_device_key}` };
  const read = async (path: string) =>
    (
      await server.fetch(new Request(`https://kiru.example/api/v1/finds${path}`, { headers }))
    ).json();
  const [{ id }] = (await read("")).items;
  // The store is created outside the phone, so a second start finds what the first has left there,
  // along with the key that signs it in.
  const host = { SharedStorage: createHostStore({ ...AT_HOME, auth_device_key }) };
  const start = (link = "") => startOnlinePhone("asha@kiru.example", { server, host, link });

  const phone = start(`kiru://find/${id}`);
  await pass(8000);
  phone.type("Your note", "For Sunday");
  await pass(100);
  // The app is left only 100 ms after the typing, so the note may not have been sent yet.
  phone.showHomeScreen(true);
  await pass(60_000);
  // The second start gets no link, so the note has to reach the server without its find being
  // opened again.
  if (isEnded) start();
  else phone.showHomeScreen(false);
  await pass(20_000);
  expect((await read(`/${id}`)).note).toBe("For Sunday");
});
