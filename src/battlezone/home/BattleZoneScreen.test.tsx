import { render, screen, userEvent } from "@testing-library/react-native";
import { PermissionsAndroid } from "react-native";
import { startServer } from "../../services/testing";
import { pass, press, pressBack } from "../../ui/testing";
import { hideGameTutorial } from "../../ui/tutorials/tutorial-memory";
import { BattleZoneScreen, type BattleZoneScreenProps } from "./BattleZoneScreen";
import { ZONE_TABS } from "./tab-trail";
import { NOTHING_ASKED } from "./zone-requests";

const { session, controls } = startServer();

const ways = {
  onClose: jest.fn(),
  onChrome: jest.fn(),
  onPracticeClose: jest.fn(),
  onExitEntry: jest.fn(() => false),
};
beforeEach(async () => {
  jest.clearAllMocks();
  await hideGameTutorial("squat");
});

const zone = (asked: Partial<BattleZoneScreenProps> = {}) => (
  <BattleZoneScreen {...session} {...NOTHING_ASKED} {...ways} active {...asked} />
);
const chosen = () =>
  ZONE_TABS.find(({ label }) => screen.queryByRole("tab", { name: label, selected: true }))?.label;

async function show(asked?: Partial<BattleZoneScreenProps>) {
  const view = render(zone(asked));
  await pass();
  return view;
}

test("it opens where there is something to see, also after a while elsewhere", async () => {
  const view = await show();
  expect(chosen()).toBe("Fights");
  await press("Fighters", "tab");
  expect(chosen()).toBe("Fighters");
  view.rerender(zone({ active: false }));
  controls.answerNext({ path: "/api/v1/battlezone/battles/", body: { battles: [] } });
  view.rerender(zone());
  await pass();
  expect(chosen()).toBe("Fighters");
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
  const view = await show({ practiceToken: 5, practiceGame: "knees" });
  expect(screen.getByText("Practice did not load")).toBeOnTheScreen();
  expect(ways.onChrome).toHaveBeenLastCalledWith(false);
  view.rerender(zone({ fightToken: 1, fightZoneId: "7" }));
  await pass(1000);
  // That would lead back to where the game was asked for.
  expect(ways.onPracticeClose).not.toHaveBeenCalled();
  expect(chosen()).toBe("Fights");
  expect(ways.onChrome).toHaveBeenLastCalledWith(true);
  await press("Fighters", "tab");
  view.rerender(zone({ fightToken: 1, fightZoneId: "7", docked: true }));
  await pass();
  expect(chosen()).toBe("Fighters");
});

test("a notice leads to the profile as soon as there is one, else where everybody lands", async () => {
  // Who has never asked to be a fighter.
  const deviceKey = controls.signIn("leo@kiru.example");
  const own = "/api/v1/battlezone/fighters/requests/mine/";
  const view = await show({ deviceKey, profileToken: 1 });
  expect(chosen()).toBe("Fights");
  controls.answerNext({ path: own, body: { id: 1, user_id: 1, squat_verified: true } });
  view.rerender(zone({ deviceKey, profileToken: 2 }));
  await pass(500);
  expect(chosen()).toBe("Profile");
});

test("back leaves an open fight, also after a while elsewhere", async () => {
  const view = await show();
  await press("Fighters", "tab");
  const asked = { fightToken: 1, fightZoneId: controls.arrangeBattle("zoya@kiru.example", {}) };
  view.rerender(zone(asked));
  await pass(500);
  expect(ways.onChrome).toHaveBeenLastCalledWith(false);
  view.rerender(zone({ ...asked, active: false }));
  // No other fight is on: the open one shows all the same.
  controls.answerNext({ path: "/api/v1/battlezone/battles/", body: { battles: [] } });
  view.rerender(zone(asked));
  await pass(500);
  expect(ways.onChrome).toHaveBeenLastCalledWith(false);
  await pressBack();
  await pass(500);
  expect(chosen()).toBe("Fights");
  expect(ways.onChrome).toHaveBeenLastCalledWith(true);
});

test("a double tap on the way out of a fight leads no further than its list", async () => {
  await show({ fightToken: 1, fightZoneId: controls.arrangeBattle("zoya@kiru.example", {}) });
  await pass(500);
  expect(ways.onChrome).toHaveBeenLastCalledWith(false);
  await pressBack();
  expect(ways.onChrome).toHaveBeenLastCalledWith(true);
  await userEvent.press(screen.getByRole("button", { name: "Back" }));
  expect(ways.onClose).not.toHaveBeenCalled();
  await press("Back");
  expect(ways.onClose).toHaveBeenCalledTimes(1);
});
