import { act, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo, PermissionsAndroid } from "react-native";
import { onBack } from "../../platform/app-life/back";
import { briefNews } from "../../platform/brief-news";
import { createSlot } from "../../platform/slot";
import { holdCalls, startServer } from "../../services/testing";
import { OnScreen } from "../../ui/on-screen";
import { button, pass, press, pressBack, pressOn, tap } from "../../ui/testing";
import { hideGameTutorial } from "../../ui/tutorials/tutorial-memory";
import { BattleZoneScreen, type BattleZoneScreenProps } from "./BattleZoneScreen";
import type { ZoneRequest } from "./battle-zone";
import { ZONE_TABS } from "./tab-trail";

const { session, controls } = startServer();
const BATTLES = "/api/v1/battlezone/battles/";
const OWN = "/api/v1/battlezone/fighters/requests/mine/";

const ways = {
  onClose: jest.fn(),
  onChrome: jest.fn(),
};
const leadBack = jest.fn();
let requests = createSlot<ZoneRequest>();
beforeEach(async () => {
  jest.clearAllMocks();
  requests = createSlot();
  await hideGameTutorial("squat");
});

interface Shown extends Partial<BattleZoneScreenProps> {
  active?: boolean;
}
const zone = ({ active = true, ...asked }: Shown = {}) => (
  <OnScreen value={active}>
    <BattleZoneScreen {...session} {...ways} requests={requests} {...asked} />
  </OnScreen>
);
/** The app's own, which lies over Vazuva Vive. */
const hasPlaceBar = () => ways.onChrome.mock.lastCall?.[0];
const ask = (request: ZoneRequest) => act(async () => requests.put(request));
const askForFight = (fightId: string) => ask({ kind: "fight", fightId, leadBack });
const chosen = () =>
  ZONE_TABS.find(({ label }) => screen.queryByRole("tab", { name: label, selected: true }))?.label;

async function show(asked?: Shown) {
  const view = render(zone(asked));
  await pass();
  return view;
}

test.each([
  ["Fights", "as one is on", null],
  ["Fighters", "as no fight is on", { body: { battles: [] } }],
  ["Fights", "as the list failed", { status: 503 }],
])("it opens with %s, %s, and stays as it was left", async (first, _, answer) => {
  if (answer) controls.answerNext({ path: BATTLES, ...answer });
  const view = await show();
  expect(chosen()).toBe(first);
  const other = first === "Fights" ? "Fighters" : "Fights";
  await press(other, "tab");
  view.rerender(zone({ active: false }));
  view.rerender(zone());
  await pass();
  expect(chosen()).toBe(other);
});

test("who has pressed a tab before the first is known isn't called away", async () => {
  const letGo = holdCalls("GET", "/battles/");
  const view = await show();
  expect(chosen()).toBeUndefined();
  expect(screen.getByRole("progressbar", { name: "Loading fights" })).toBeOnTheScreen();
  await press("Profile", "tab");
  expect(screen.queryByRole("progressbar", { name: "Loading fights" })).toBeNull();
  view.rerender(zone({ active: false }));
  view.rerender(zone());
  letGo();
  await pass();
  expect(chosen()).toBe("Profile");
});

test("a fighter is asked for the camera at each visit, nobody else", async () => {
  jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(false);
  const ask = jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("denied");
  await show({ deviceKey: controls.signIn("leo@kiru.example") });
  expect(ask).not.toHaveBeenCalled();
  const view = await show();
  expect(ask).toHaveBeenCalledTimes(1);
  view.rerender(zone({ active: false }));
  view.rerender(zone());
  await pass();
  expect(ask).toHaveBeenCalledTimes(2);
});

test("what the zone is for is told there alone", async () => {
  const view = await show();
  await press(/How the zone works/);
  await pass(1000);
  expect(screen.getByText("Fight, practice, and follow")).toBeOnTheScreen();
  view.rerender(zone({ active: false }));
  expect(screen.queryByText("Fight, practice, and follow")).toBeNull();
});

test("a guide that was folded away is so in every tab", async () => {
  await show();
  await press("Fighters", "tab");
  await press("Fights", "tab");
  await press("Got it");
  await pass(400);
  await press("Fighters", "tab");
  expect(button("How the zone works. Show")).toBeOnTheScreen();
});

test("back goes through the tabs, and then out", async () => {
  await show();
  await press("Fighters", "tab");
  await press("Fights", "tab");
  await pressBack();
  expect(chosen()).toBe("Fighters");
  await pressBack();
  expect(chosen()).toBe("Fights");
  await pressBack();
  expect(chosen()).toBe("Fights");
});

test("a fight that was asked for in place of a game opens its tab once", async () => {
  const view = await show();
  await ask({ kind: "game", game: "knees", leadBack });
  await pass(400);
  expect(screen.getByText("Practice did not load")).toBeOnTheScreen();
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenLastCalledWith(
    expect.stringMatching("Practice did not load. Allow the camera"),
  );
  expect(hasPlaceBar()).toBe(false);
  await askForFight("7");
  await pass(1000);
  // The game has gone for another reason.
  expect(leadBack).not.toHaveBeenCalled();
  expect(chosen()).toBe("Fights");
  expect(hasPlaceBar()).toBe(true);
  await press("Fighters", "tab");
  view.rerender(zone({ docked: true }));
  await pass();
  expect(chosen()).toBe("Fighters");
});

test("nobody enters a fight under the practice that covers it", async () => {
  const fights = () => screen.queryAllByRole("button", { name: /^Watch/ });
  await show();
  expect(fights()).not.toHaveLength(0);
  await ask({ kind: "game", game: "knees" });
  expect(fights()).toHaveLength(0);
  await pressBack();
  expect(fights()).not.toHaveLength(0);
});

test("a notice leads to the profile as soon as there is one, else where everybody lands", async () => {
  // Who has never asked to be a fighter.
  const deviceKey = controls.signIn("leo@kiru.example");
  await ask({ kind: "profile" });
  await show({ deviceKey });
  expect(chosen()).toBe("Fights");
  controls.answerNext({ path: OWN, body: { id: 1, user_id: 1, squat_verified: true } });
  await ask({ kind: "profile" });
  await pass(500);
  expect(chosen()).toBe("Profile");
});

test("a profile that couldn't be looked for is found when a notice leads to it", async () => {
  controls.answerNext({ path: OWN, status: 503 });
  const view = await show({ active: false });
  await ask({ kind: "profile" });
  view.rerender(zone());
  await pass(500);
  expect(chosen()).toBe("Profile");
});

test("a notice shows no fighter's profile to somebody whose request waits", async () => {
  await show({ deviceKey: controls.signIn("zoya@kiru.example") });
  const letGo = holdCalls("GET", OWN);
  controls.answerNext({ path: OWN, status: 503 });
  await ask({ kind: "profile" });
  await pass(500);
  expect(screen.queryByRole("button", { name: "Practice zone" })).toBeNull();
  letGo();
  await pass(500);
  expect(screen.queryByRole("button", { name: "Practice zone" })).toBeNull();
  await press("Try again");
  await pass(500);
  expect(chosen()).toBe("Fights");
});

test("whose request to be a fighter is gone can send another", async () => {
  // The server knows of none.
  const deviceKey = controls.signIn("leo@kiru.example");
  await show({ deviceKey });
  controls.answerNext({ path: OWN, body: { id: 1, user_id: 1, squat_verified: true } });
  await ask({ kind: "profile" });
  await pass(500);
  await press("Fighters", "tab");
  await pass(500);
  expect(button("Become a fighter")).toBeEnabled();
  await press("Profile", "tab");
  expect(screen.getByText("You are not verified.")).toBeOnTheScreen();
  await press("Try again");
  await pass(500);
  expect(chosen()).toBe("Fighters");
});

test("back from what was asked for elsewhere leads out at once", async () => {
  const goOut = jest.fn(() => true);
  const stop = onBack(goOut);
  await show();
  await press("Fighters", "tab");
  await ask({ kind: "profile", leadBack });
  await pass(500);
  expect(chosen()).toBe("Profile");
  await pressBack();
  stop();
  expect(goOut).toHaveBeenCalledTimes(1);
});

test("back from a notice leads to the fight that is open, and then to where that was asked for", async () => {
  await askForFight(controls.arrangeBattle("zoya@kiru.example", {}));
  await show();
  await pass(500);
  await ask({ kind: "profile" });
  await pass(500);
  expect(chosen()).toBe("Profile");
  await pressBack();
  expect(hasPlaceBar()).toBe(false);
  // Of two presses in a hurry the second was meant for the notice, too.
  await pressBack();
  expect(hasPlaceBar()).toBe(false);
  expect(leadBack).not.toHaveBeenCalled();
  await pass(500);
  await pressBack();
  expect(leadBack).toHaveBeenCalledTimes(1);
});

test.each<[string, ZoneRequest]>([
  ["the profile", { kind: "profile" }],
  ["a fighter", { kind: "fighter", userId: "arjun" }],
  ["a game", { kind: "game", game: "knees" }],
  ["another fight", { kind: "fight", fightId: "" }],
])(
  "who fights is in their own fight again after %s that a notice has opened",
  async (_, request) => {
    const own = controls.arrangeBattle("asha@kiru.example", { startsIn: 300 });
    await ask({ kind: "fight", fightId: own });
    await show();
    await pass(500);
    const reject = () => screen.queryByRole("button", { name: "Reject this fight" });
    expect(reject()).toBeOnTheScreen();
    const other = controls.arrangeBattle("zoya@kiru.example", {});
    await ask(request.kind === "fight" ? { ...request, fightId: other } : request);
    await pass(1000);
    expect(reject()).toBeNull();
    const [back] = screen.getAllByRole("button", { name: /^(Back|Leave this battle)$/ });
    await pressOn(back);
    await pass(500);
    expect(reject()).toBeOnTheScreen();
    const left = controls.requests().filter(({ path }) => path.endsWith(`${own}/leave/`));
    expect([left, ways.onClose.mock.calls]).toEqual([[], []]);
  },
);

test.each([
  ["leaves a fight that is watched", "zoya@kiru.example", true],
  ["leaves nobody's own fight, which they would lose", "asha@kiru.example", false],
])("a press on all fights %s", async (_, fighter, leaves) => {
  await askForFight(controls.arrangeBattle(fighter, {}));
  await show();
  await pass(500);
  expect(hasPlaceBar()).toBe(false);
  await askForFight("");
  expect(hasPlaceBar()).toBe(leaves);
});

test("back leaves an open fight, also after a while elsewhere", async () => {
  const view = await show();
  await press("Fighters", "tab");
  await askForFight(controls.arrangeBattle("zoya@kiru.example", {}));
  await pass(500);
  expect(hasPlaceBar()).toBe(false);
  view.rerender(zone({ active: false }));
  // No other fight is on: the open one shows all the same.
  controls.answerNext({ path: "/api/v1/battlezone/battles/", body: { battles: [] } });
  view.rerender(zone());
  await pass(500);
  expect(hasPlaceBar()).toBe(false);
  await pressBack();
  await pass(500);
  expect(chosen()).toBe("Fights");
  expect(hasPlaceBar()).toBe(true);
});

test.each<[string, string, ZoneRequest | null]>([
  ["a fighter's page", "Fighters", { kind: "fighter", userId: "arjun" }],
  ["the practice zone", "Profile", null],
])(
  "after another screen, back still closes %s before it leaves the tab",
  async (_, tab, request) => {
    const view = await show();
    await press(tab, "tab");
    if (request) await ask(request);
    else await press("Practice zone");
    await pass(500);
    expect(hasPlaceBar()).toBe(false);
    view.rerender(zone({ active: false }));
    expect(hasPlaceBar()).toBe(true);
    view.rerender(zone());
    expect(hasPlaceBar()).toBe(false);
    await pressBack();
    await pass(500);
    expect(chosen()).toBe(tab);
    expect(hasPlaceBar()).toBe(true);
  },
);

test("who accepts a fight for now reads so, and finds their own fights first among all that is on", async () => {
  await show();
  await press("Tomorrow", "radio");
  await press("Profile", "tab");
  await press(/^Accept Imran Siddiqui/);
  await pass(500);
  expect(chosen()).toBe("Fights");
  expect(briefNews.get()?.words).toBe("Booked with Imran Siddiqui: In 2 mins");
  expect(screen.getByRole("radio", { name: "Live" })).toBeChecked();
  const fights = screen
    .getAllByRole("button", { name: /^Watch / })
    .map(({ props }) => String(props.accessibilityLabel));
  const own = fights.filter((fight) => fight.includes("Asha"));
  expect(own).toContain("Watch Imran Siddiqui and Asha Menon");
  expect(fights.slice(0, own.length)).toEqual(own);
  expect(fights.length).toBeGreaterThan(own.length);
});

test("a double tap on the way out of a fight leads no further than its list", async () => {
  await askForFight(controls.arrangeBattle("zoya@kiru.example", {}));
  await show();
  await pass(500);
  expect(hasPlaceBar()).toBe(false);
  await pressOn(screen.getAllByRole("button", { name: "Leave this battle" })[0]);
  await pass();
  expect(hasPlaceBar()).toBe(true);
  tap(button("Back"));
  expect(ways.onClose).not.toHaveBeenCalled();
  await press("Back");
  expect(ways.onClose).toHaveBeenCalledTimes(1);
});

/** Fills in a challenge to Arjun, which only has to be sent. */
async function prepareChallenge(): Promise<void> {
  await ask({ kind: "fighter", userId: "arjun" });
  await press(/^Challenge .+ now$/);
  await pass(1000);
  await press("2 minutes", "radio");
}

test("who goes back before a challenge is refused hears why at the fighter's", async () => {
  await show();
  await prepareChallenge();
  const path = "/api/v1/battlezone/bookings/";
  const body = { detail: "Arjun rests this week." };
  controls.answerNext({ path, method: "POST", status: 409, body, delayMs: 3000 });
  await press(/^Fight .+ now$/);
  await pressBack();
  await press("Back");
  await press("Fights", "tab");
  await pass(3000);
  expect(screen.queryByText(body.detail)).toBeNull();
  await press("Fighters", "tab");
  await pass(500);
  expect(screen.getByText(body.detail)).toBeOnTheScreen();
});

test("who goes back before a challenge seems to fail reads that only until it turns out to be sent", async () => {
  await show();
  await prepareChallenge();
  const path = "/api/v1/battlezone/bookings/";
  const lost = { path, status: 504, body: { detail: "Nobody answers." } };
  controls.answerNext({ ...lost, method: "POST", acts: true, delayMs: 3000 });
  await press(/^Fight .+ now$/);
  await pass(1000);
  controls.answerNext({ ...lost, method: "GET", times: 2 });
  await pressBack();
  await pass(3000);
  expect(screen.getByText("Nobody answers.")).toBeOnTheScreen();
  await pass(60_000);
  expect(screen.queryByText("Nobody answers.")).toBeNull();
});

test("a challenge that is sent while another screen shows leaves no form to send it again", async () => {
  const view = await show();
  await prepareChallenge();
  const letGo = holdCalls("POST", "/bookings/");
  await press(/^Fight .+ now$/);
  view.rerender(zone({ active: false }));
  letGo();
  await pass(1000);
  view.rerender(zone());
  await pass();
  expect(screen.queryByRole("button", { name: /^Fight .+ now$/ })).toBeNull();
  button(/^Challenge .+ now$/);
});
