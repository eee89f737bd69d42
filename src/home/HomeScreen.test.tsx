import { act, render, screen } from "@testing-library/react-native";
import type { createListeners } from "../platform/store";
import { fakeKeyboardSide } from "../platform/testing";
import { answerAccessibilityConsent } from "../services/grants/accessibility-consent";
import { onboardSelfPersona, patchSelfPersona } from "../services/persona/persona-client";
import { forgetAnswers, markRoomsChanged } from "../services/server-data/changes";
import { onChosenElsewhere } from "../services/shared-store/known-choices";
import type { Texts } from "../services/shared-store/shared-config";
import { startServer } from "../services/testing";
import { button, pass, press, pressBack, pull } from "../ui/testing";
import { HomeScreen } from "./HomeScreen";

const PERSONA = "/api/v1/persona/me";
const NOTICES = "/api/v1/finds/rooms/notices";

/** The user lets the keyboard read their chats. */
const AGREED = { chat_capture_enabled: "true" };

jest.mock("../platform/app-life/app-state", () => {
  const returns = jest.requireActual("../platform/store").createListeners();
  return { returns, onAppActive: returns.subscribe, onAppFocus: () => () => {} };
});
const { returns } = jest.requireMock<{ returns: ReturnType<typeof createListeners<boolean>> }>(
  "../platform/app-life/app-state",
);
async function leaveAndReturn() {
  act(() => returns.tell(false));
  act(() => returns.tell(true));
  await pass();
}

afterEach(forgetAnswers);

function start(email = "asha@kiru.example", texts: Record<string, string> = {}) {
  const phone = fakeKeyboardSide(texts);
  const server = startServer(email);
  const ways = {
    onOpenProfile: jest.fn(),
    onOpenNotices: jest.fn(),
    onOpenAssistant: jest.fn(),
    onOpenFriends: jest.fn(),
    onOpenBattleZone: jest.fn(),
    onOpenZoneList: jest.fn(),
    onOpenRoom: jest.fn(),
  };
  const open = async () => {
    const { unmount } = render(<HomeScreen {...server.session} {...ways} />);
    await pass();
    return unmount;
  };
  let seen = 0;
  /** The calls since the last look, without the rails'. */
  const calls = () => {
    const all = server.controls.requests();
    const fresh = all.slice(seen).map(({ method, path }) => `${method} ${path}`);
    seen = all.length;
    return fresh;
  };
  return { ...phone, ...server, ...ways, open, calls };
}

const isShown = (text: string) => screen.queryByText(text) !== null;
const personaCalls = (calls: string[]) => calls.filter((call) => call === `GET ${PERSONA}`).length;

test("home opens with what is known, and greets with a name that was changed elsewhere", async () => {
  const { controls, open, calls } = start();
  const close = await open();
  expect(isShown("Asha")).toBe(true);
  expect(button("Friends, 2 requests")).toBeOnTheScreen();
  expect(personaCalls(calls())).toBe(1);
  close();

  controls.answerNext({ path: PERSONA, delayMs: 900 });
  controls.answerNext({ path: NOTICES, never: true });
  const closeAgain = await open();
  expect(isShown("Asha")).toBe(true);
  expect(button(/^Notifications, \d+ new$/)).toBeOnTheScreen();
  expect(screen.queryByRole("progressbar")).toBeNull();
  expect(personaCalls(calls())).toBe(1);
  closeAgain();
  await pass(900);

  const persona = { display_name: "Ashwini", traits: { gender: "woman" } };
  controls.answerNext({ path: PERSONA, body: persona });
  await open();
  expect(isShown("Ashwini")).toBe(true);
});

test("a server that fails takes nothing away, and is asked again by a pull", async () => {
  const { controls, open } = start();
  controls.answerNext({ path: PERSONA, status: 503 });
  controls.answerNext({ path: NOTICES, text: "<p>Back soon</p>" });
  await open();
  expect(isShown("you")).toBe(true);
  expect(isShown("Tell the AI how you text.")).toBe(true);
  expect(button("Notifications")).toBeOnTheScreen();

  controls.answerNext({ path: PERSONA, delayMs: 900 });
  await pull();
  expect(isShown("you")).toBe(true);
  await pass(900);
  expect(isShown("Asha")).toBe(true);
  const news = button(/^Notifications, \d+ new$/).props.accessibilityLabel;
  for (const path of [PERSONA, NOTICES, "/api/v1/friends/requests", "/api/v1/battlezone/pulse/"]) {
    controls.answerNext({ path, status: 500 });
  }
  await pull();
  expect(isShown("Asha")).toBe(true);
  expect(button(news)).toBeOnTheScreen();
  expect(button("Friends, 2 requests")).toBeOnTheScreen();
  expect(button("50 pulse")).toBeOnTheScreen();
});

test("a return to the app asks once for all that shows, and for the grants", async () => {
  const { controls, module, open, calls } = start("asha@kiru.example", AGREED);
  await open();
  calls();
  module.isChatCaptureEnabled.mockResolvedValue(true);
  controls.answerNext({ path: NOTICES, body: { items: [] } });
  await leaveAndReturn();
  expect(calls().sort()).toEqual([
    "GET /api/v1/battlezone/battles/",
    "GET /api/v1/battlezone/fighters/",
    "GET /api/v1/battlezone/pulse/",
    "GET /api/v1/finds",
    "GET /api/v1/finds/rooms",
    "GET /api/v1/finds/rooms/friend-invites",
    `GET ${NOTICES}`,
    "GET /api/v1/friends/notices",
    "GET /api/v1/friends/requests",
    `GET ${PERSONA}`,
  ]);
  expect(isShown("3 still off")).toBe(false);
});

test("at a return the keyboard has the languages that were picked on another phone", async () => {
  const { signIn, stored, open } = start();
  await open();
  await patchSelfPersona(signIn("asha@kiru.example"), { translate_languages: ["tamil"] });
  await leaveAndReturn();
  expect(stored.get("translate_languages")).toBe('["tamil"]');
});

test("the friends' button leads to the requests while there are any", async () => {
  const { controls, open, onOpenFriends } = start();
  await open();
  await press("Friends, 2 requests");
  const none = { incoming: [], outgoing: [], incoming_count: 0 };
  controls.answerNext({ path: "/api/v1/friends/requests", body: none });
  await pull();
  await press("Friends");
  expect(onOpenFriends.mock.calls).toEqual([["requests"], ["friends"]]);
});

test("what is new in a room is told beside the greeting, and goes once it is read", async () => {
  const { session, controls, open, onOpenRoom } = start();
  await open();
  await press("1 new in Hampi, long weekend");
  expect(onOpenRoom).toHaveBeenCalled();

  controls.answerNext({
    path: "/api/v1/finds/rooms",
    body: { items: [{ id: "r", name: "Quiet", role: "member", unseen_count: 0 }] },
  });
  markRoomsChanged(session.deviceKey);
  await pass();
  expect(screen.queryByRole("button", { name: /new in/ })).toBeNull();
});

describe("what the keyboard still needs", () => {
  test.each([
    [{}, "3 still off"],
    [{ isCustomImeEnabled: true }, "2 still off"],
    [{ isCustomImeEnabled: true, isCustomImeSelected: true }, null],
    [{ isChatCaptureEnabled: true }, null],
  ])("with %o: %s", async (granted, words) => {
    const { module, open } = start("asha@kiru.example", AGREED);
    for (const check of Object.keys(granted) as (keyof typeof granted)[]) {
      module[check as "isCustomImeEnabled"].mockResolvedValue(true);
    }
    await open();
    if (words) expect(screen.getByText(words)).toBeOnTheScreen();
    else expect(screen.queryByText(/still off/)).toBeNull();
  });

  test("a grant that is given leaves the list", async () => {
    const { module, open } = start();
    module.isCustomImeEnabled.mockResolvedValue(true);
    await open();
    module.showInputMethodPicker.mockImplementation(async () => {
      module.isCustomImeSelected.mockResolvedValue(true);
    });
    await press("Make KIRU ZOLT the default keyboard");
    expect(screen.queryByText(/still off/)).toBeNull();
  });

  test("skipped, it is gone for good, unless that can't be kept", async () => {
    const { module, stored, open } = start("asha@kiru.example", {
      settings_json: '{"profile_avatar":2}',
    });
    const close = await open();
    module.setItem.mockRejectedValueOnce(new Error("full"));
    await press("Skip permission setup");
    await press("Skip permission setup");
    expect(isShown("3 still off")).toBe(false);
    expect(JSON.parse(stored.get("settings_json") ?? "")).toMatchObject({
      profile_avatar: 2,
      home_setup_dismissed: true,
    });
    close();
    await open();
    expect(isShown("3 still off")).toBe(false);
  });
});

describe("whoever hasn't told their gender", () => {
  const isAsked = () => screen.queryByRole("button", { name: "Confirm" }) !== null;
  async function startSetUp() {
    const home = start("leo@kiru.example");
    await onboardSelfPersona(home.session, { name: "Leo" });
    return home;
  }

  test("is asked before anything else, and not again", async () => {
    const { controls, open } = await startSetUp();
    const close = await open();
    expect(screen.queryByRole("button", { name: "Open profile" })).toBeNull();
    controls.behave({ lagMs: 3000 });
    await press("Woman");
    await press("Confirm");
    expect(isAsked()).toBe(false);
    expect(button("Open profile")).toBeOnTheScreen();
    const [sent] = controls.requests().filter(({ method }) => method === "PATCH");
    expect(sent?.body).toEqual({ gender: "woman" });
    close();
    await open();
    expect(isAsked()).toBe(false);
  });

  test("is asked for nothing by itself before they have told anything", async () => {
    await start("leo@kiru.example").open();
    expect(isAsked()).toBe(false);
  });

  test("sees home while the question can't be loaded", async () => {
    const { controls, open } = await startSetUp();
    controls.answerNext({ path: "/api/v1/persona/wizard/self", status: 503 });
    const close = await open();
    expect(button("Open profile")).toBeOnTheScreen();
    close();
    await open();
    expect(isAsked()).toBe(true);
  });

  test("gets away from an answer that can't be saved, for this run of the app", async () => {
    const { controls, open } = await startSetUp();
    controls.answerNext({
      path: PERSONA,
      method: "PATCH",
      status: 503,
      body: { detail: "Resting" },
      times: 2,
    });
    const close = await open();
    await pressBack();
    await press("Woman");
    await press("Confirm");
    expect(screen.getByRole("alert")).toHaveTextContent("Resting");
    await pressBack();
    expect(isAsked()).toBe(false);
    close();
    await open();
    expect(isAsked()).toBe(false);
  });
});

test("settings from another device are handed on, and leave the chat reader alone", async () => {
  const { controls, stored, open } = start("asha@kiru.example", AGREED);
  const handedOn: Texts = {};
  const stop = onChosenElsewhere((texts) => Object.assign(handedOn, texts));
  controls.answerNext({
    path: "/api/v1/me/config",
    body: { version: 7, data: { chat_capture_enabled: false, haptic_enabled: true } },
  });
  (await open())();
  await pass();
  expect(stored.get("haptic_enabled")).toBe("true");
  expect(stored.get("chat_capture_enabled")).toBe("true");
  expect(handedOn).toMatchObject({ haptic_enabled: "true" });
  expect(handedOn).not.toHaveProperty("chat_capture_enabled");
  stop();
});

test("a chat reader that is allowed while the settings are on their way stays on", async () => {
  const { controls, stored, open } = start();
  controls.answerNext({ path: "/api/v1/me/config", delayMs: 5000 });
  await open();
  await press("Enable KIRU ZOLT");
  act(() => answerAccessibilityConsent(true));
  await pass(6000);
  expect(stored.get("haptic_enabled")).toBeDefined();
  expect(stored.get("chat_capture_enabled")).toBe("true");
});
