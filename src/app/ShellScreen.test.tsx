import { act, fireEvent, render, screen } from "@testing-library/react-native";
import * as updates from "../platform/app-life/app-update";
import { fakeKeyboardSide } from "../platform/testing";
import {
  type AppConfigData,
  DEFAULT_APP_CONFIG,
} from "../services/configuration/app-config-record";
import { listFinds } from "../services/finds/finds-client";
import { reloadLists } from "../services/server-data/changes";
import { startServer } from "../services/testing";
import { pass, press, tap } from "../ui/testing";
import { createShell } from "./create-shell";
import { followLink } from "./follow-link";
import { SAMPLE_LANDING, SAMPLE_THREAD } from "./lab/lab-fixtures";
import { ShellScreen } from "./ShellScreen";
import { signOut } from "./session";
import { navigate, type Shell, ShellProvider, sessionOf } from "./shell";
import {
  closeOverlay,
  initialShellState,
  type Overlay,
  popShell,
  pushOverlay,
  setOverlay,
  setPlace,
} from "./shell-state";
import { showInZone } from "./zone-requests";

jest.spyOn(console, "info").mockImplementation(() => {});

async function show(overlay: Overlay, data: Partial<AppConfigData> = {}, signedIn = true) {
  const { module, stored } = fakeKeyboardSide();
  const shell = createShell();
  shell.ready.set(true);
  shell.appConfig.set({ version: 1, data: { ...DEFAULT_APP_CONFIG.data, ...data } });
  shell.navigation.set(initialShellState(overlay));
  const { session, controls } = startServer();
  const { apiBaseUrl, deviceKey } = session;
  if (signedIn) shell.config.change({ api_base_url: apiBaseUrl, auth_device_key: deviceKey });
  await render(
    <ShellProvider value={shell}>
      <ShellScreen />
    </ShellProvider>,
  );
  await pass();
  return { shell, session, controls, module, stored };
}

/** All that the shell hands to the screen that takes this property, whatever it looks like. */
const handedWith = (property: string): Record<string, (...given: unknown[]) => unknown> =>
  screen.UNSAFE_root.find(
    ({ props }: { props: object | null }) => props !== null && property in props,
  ).props;

/** Each screen by a property that no other takes. */
const SCREENS = {
  home: "onTryGame",
  library: "onOpenAnalysis",
  rooms: "startTag",
  playbook: "tool",
};

/** Stands for the whole place bar. */
const homeTab = () => screen.queryByRole("tab", { name: "Home" });

const overlayOf = (shell: Shell) => shell.navigation.get().overlay;
const flags = (off: object) => ({
  feature_flags: { ...DEFAULT_APP_CONFIG.data.feature_flags, ...off },
});

describe("what keeps everybody out", () => {
  const maintenance = { enabled: true, message: "" };
  beforeEach(() => jest.spyOn(updates, "installedVersionName").mockReturnValue("1.9"));

  test.each([
    [{ maintenance }, "KIRU is under maintenance. Try again soon."],
    [{ maintenance, min_app_version: "2.0" }, "KIRU is under maintenance. Try again soon."],
    [
      { min_app_version: "1.10" },
      "This build (1.9) is too old. Install 1.10 or newer to continue.",
    ],
  ])("%o shows %j, and lifts", async (data, message) => {
    const { shell } = await show({ kind: "login" }, data);
    expect(screen.getByText(message)).toBeOnTheScreen();

    await act(async () => shell.appConfig.set(DEFAULT_APP_CONFIG));
    expect(screen.getByRole("heading", { name: "KIRU ZOLT" })).toBeOnTheScreen();
  });

  test("maintenance that has ended lets everybody in again, at a press", async () => {
    const { controls } = await show({ kind: "login" }, { maintenance });
    const path = "/api/v1/app-config/version";
    for (const answer of [{ status: 503 }, { body: { version: 2 } }]) {
      controls.answerNext({ path, ...answer });
      await press("Try again");
    }
    expect(await screen.findByRole("heading", { name: "KIRU ZOLT" })).toBeOnTheScreen();
  });

  test("the start comes before it", async () => {
    const { shell } = await show({ kind: "none" }, { maintenance });
    await act(async () => shell.ready.set(false));
    expect(screen.getByRole("progressbar", { name: "Loading app" })).toBeOnTheScreen();
  });
});

test.each<[Overlay, object, keyof typeof SCREENS]>([
  [{ kind: "finds" }, {}, "library"],
  [{ kind: "finds", start: "rooms", findId: "f" }, {}, "library"],
  [{ kind: "finds", roomId: "r" }, {}, "rooms"],
  [{ kind: "finds", start: "live" }, { finds: false }, "rooms"],
  [{ kind: "finds" }, { finds: false, rooms: false }, "home"],
  [{ kind: "brand", tool: { slug: "s", label: "L" } }, { brand_tools: true }, "playbook"],
  [{ kind: "brand", tool: { slug: "s", label: "L" } }, { brand_tools: false }, "home"],
])("%o with %o shows the %s", async (overlay, off, name) => {
  await show(overlay, flags(off));
  expect(handedWith(SCREENS[name])).toBeDefined();
  expect(homeTab()).toBeNull();
});

test("nobody signed in sees the login screen on both pages, without the place bar", async () => {
  await show({ kind: "none" }, {}, false);
  expect(screen.getAllByRole("heading", { name: "KIRU ZOLT" })).toHaveLength(2);
  expect(homeTab()).toBeNull();
});

test("entries whose feature is off are absent, not silent", async () => {
  await show({ kind: "none" }, flags({ finds: false }));
  expect(handedWith(SCREENS.home)).toMatchObject({
    onOpenAnalyzer: undefined,
    onOpenFinds: undefined,
    onOpenFindRooms: expect.any(Function),
  });
});

test("a link opens its find again after the user has followed it to another shelf", async () => {
  const { shell } = await show({ kind: "none" });
  const session = sessionOf(shell.config.get());
  const find =
    session && (await listFinds(session)).items.find(({ category }) => category !== "Places");
  const follow = async () => {
    await act(async () => followLink(shell, `kiru://find/${find?.id}`));
    await pass();
  };
  await follow();
  await press("Move");
  await press("Move to another collection");
  await press("Use Places");
  expect(screen.queryByLabelText("Your note")).toBeNull();
  await follow();
  expect(screen.getByLabelText("Your note")).toBeOnTheScreen();
});

test("back from a find in a room that was just made leads to the room", async () => {
  const { shell } = await show({ kind: "finds", start: "compose", roomTag: "ferns" });
  await pass(500);
  await press("Create");
  await pass(1000);
  const field = () => screen.queryByLabelText("Message");
  expect(field()).toBeOnTheScreen();
  await act(async () => handedWith(SCREENS.rooms).onOpenFind("f"));
  expect(overlayOf(shell)).toEqual({ kind: "finds", findId: "f" });
  expect(field()).toBeNull();
  await act(async () => navigate(shell, popShell));
  expect(field()).toBeOnTheScreen();
});

test("what was unfolded on a page is so after what was opened from it", async () => {
  const { shell } = await show({ kind: "messages", people: true });
  const unfold = () => screen.queryByRole("button", { name: "View all people" });
  await press("View all people");
  tap(screen.getAllByRole("button", { name: /^Open / })[0], 100);
  expect(overlayOf(shell).kind).toBe("contact");
  await act(async () => navigate(shell, popShell));
  expect(unfold()).toBeNull();
  expect(screen.getAllByRole("button", { name: /^Open / })).not.toHaveLength(0);
});

test("a link to friends leads there again after the user has gone to another tab", async () => {
  const { shell } = await show({ kind: "none" });
  for (const _ of ["first", "again"]) {
    await act(async () => followLink(shell, "kiru://friends/requests"));
    await pass();
    expect(screen.getByRole("button", { name: /^Requests/ })).toBeSelected();
    await press("Search");
  }
});

test("what is picked in the search takes its place", async () => {
  const { shell } = await show({ kind: "notices" });
  const thread = SAMPLE_THREAD;
  await act(async () =>
    navigate(shell, (s) => pushOverlay(s, { kind: "search", source: "chats" })),
  );
  await act(async () => handedWith("onSelectThread").onSelectThread(thread));
  expect(overlayOf(shell)).toEqual({ kind: "contact", thread });
  expect(popShell(shell.navigation.get()).overlay.kind).toBe("notices");
});

test.each<[Overlay, string]>([
  [{ kind: "shareSave", token: "t", find: SAMPLE_LANDING }, "onClose"],
  [{ kind: "contact", thread: SAMPLE_THREAD }, "onDeleted"],
])("%o closes itself, and late nothing else", async (overlay, way) => {
  const { shell } = await show(overlay);
  const close = handedWith(way)[way];
  await act(async () => navigate(shell, (s) => setOverlay(s, { kind: "notices" })));
  await act(async () => close());
  expect(overlayOf(shell).kind).toBe("notices");

  await act(async () => navigate(shell, (s) => setOverlay(s, overlay)));
  await act(async () => close());
  expect(overlayOf(shell).kind).toBe("none");
});

test("a game that is left slowly leads home, but away from no other screen", async () => {
  const { shell } = await show({ kind: "none" });
  const asked = jest.spyOn(shell.zoneRequests, "put");
  await act(async () => showInZone(shell, { kind: "game", game: "knees" }));
  const leadBack = () => act(async () => asked.mock.lastCall?.[0].leadBack?.());
  await act(async () => navigate(shell, (s) => pushOverlay(s, { kind: "notices" })));
  await leadBack();
  expect(overlayOf(shell).kind).toBe("notices");
  await act(async () => navigate(shell, popShell));
  await leadBack();
  expect(shell.navigation.get().place).toBe("home");
});

test("what is typed in a tool waits there, wherever the user goes meanwhile", async () => {
  const opened = () => ({ kind: "writer", face: "rewrite", draft: "see you" }) as const;
  const { shell } = await show(opened());
  const go = (change: typeof popShell) => act(async () => navigate(shell, change));
  const text = () => screen.getByLabelText("Rewrite draft").props.value;
  for (const typed of ["see you at ten", ""]) {
    fireEvent.changeText(screen.getByLabelText("Rewrite draft"), typed);
    await go((state) => pushOverlay(state, { kind: "store" }));
    expect(screen.queryByLabelText("Rewrite draft")).toBeNull();
    await go(popShell);
    expect(text()).toBe(typed);
  }
  await press("Go back");
  await go((state) => pushOverlay(state, opened()));
  expect(text()).toBe("see you");
  fireEvent.changeText(screen.getByLabelText("Rewrite draft"), "see you at nine");
  await go((state) => setOverlay(state, { kind: "notices" }));
  await go((state) => setOverlay(state, opened()));
  expect(text()).toBe("see you at nine");
});

test("the store shows the credits that are left now", async () => {
  const { controls } = await show({ kind: "writer", face: "rewrite", draft: "see you" });
  controls.setCredits("asha@kiru.example", 0);
  await press("Rewrite");
  await press("Get credits");
  expect(await screen.findByText("0 suggestions left")).toBeOnTheScreen();
});

test("a setting reaches the keyboard before the app shows it", async () => {
  const { module, stored } = await show({ kind: "settings" });
  await press("Keyboard, feel and look");
  module.setItem.mockRejectedValueOnce(new Error("full"));
  await press("Haptics", "switch");
  expect(screen.getByRole("switch", { name: "Haptics" })).not.toBeChecked();

  await press("Haptics", "switch");
  expect(stored.get("haptic_enabled")).toBe("true");
  expect(screen.getByRole("switch", { name: "Haptics" })).toBeChecked();
});

test("the home screen is drawn once, whatever changes beside it", async () => {
  const { shell } = await show({ kind: "none" });
  const drawn = handedWith(SCREENS.home);
  await act(async () => shell.config.change({ haptic_enabled: true }));
  await act(async () => shell.config.change({ last_chat_snapshot: "{}" }));
  await act(async () => navigate(shell, (s) => setPlace(s, "zone")));
  await act(async () => shell.zoneRequests.put({ kind: "game", game: "knees" }));
  expect(homeTab()).toBeNull();
  expect(handedWith(SCREENS.home)).toBe(drawn);
});

test("beside Vazuva Vive home asks for nothing, and has its news when it shows again", async () => {
  const { session, controls } = await show({ kind: "none" });
  await press("Vazuva Vive", "tab");
  await pass(1000);
  const asked = () => controls.requests().filter(({ path }) => path.includes("/notices")).length;
  const before = asked();
  await act(async () => reloadLists([session.deviceKey, "notices"]));
  await pass(10_000);
  expect(asked()).toBe(before);
  await press("Home", "tab");
  expect(asked()).toBeGreaterThan(before);
});

test("the place bar leads to each place and shows again where a screen had hidden it", async () => {
  const { shell } = await show({ kind: "none" });
  await press("Rooms", "tab");
  expect(screen.getByRole("tab", { name: "Rooms" })).toBeSelected();

  await press("Create a room");
  expect(homeTab()).toBeNull();
  await act(async () => navigate(shell, (s) => pushOverlay(s, { kind: "notices" })));
  await act(async () => navigate(shell, popShell));
  expect(homeTab()).toBeNull();
  await act(async () => navigate(shell, popShell));
  expect(homeTab()).toBeOnTheScreen();
});

test("Vazuva Vive is as it was left after another screen, and begins anew after a log-out", async () => {
  const { shell, session, controls } = await show({ kind: "none" });
  await press("Vazuva Vive", "tab");
  const search = () => screen.queryByPlaceholderText("Search fighters");
  await press("Fighters", "tab");
  await press("Search fighters");
  fireEvent.changeText(screen.getByPlaceholderText("Search fighters"), "am");
  await act(async () => navigate(shell, (s) => pushOverlay(s, { kind: "notices" })));
  expect(search()).toBeNull();
  // Meanwhile it asks for nothing.
  const asked = () =>
    controls.requests().filter(({ path }) => path.includes("/battlezone/")).length;
  const before = asked();
  await act(async () => void reloadLists([session.deviceKey, "fighters"]));
  await pass(60_000);
  expect(asked()).toBe(before);
  // Settings lead to the rest of the setup.
  await act(async () =>
    navigate(shell, (s) => pushOverlay(s, { kind: "wizard", mode: "grantsOnly" })),
  );
  await act(async () => navigate(shell, popShell));
  await act(async () => navigate(shell, popShell));
  expect(search()).toHaveProp("value", "am");

  await act(() => signOut(shell));
  await act(async () => {
    shell.config.change({
      api_base_url: session.apiBaseUrl,
      auth_device_key: controls.signIn("asha@kiru.example"),
    });
    shell.navigation.set(setPlace(initialShellState(), "zone"));
  });
  await pass(500);
  expect(screen.getByRole("tab", { name: "Fights" })).toBeSelected();
});

test("the second tap of a double tap that closes a screen reaches nothing behind it", async () => {
  const { shell } = await show({ kind: "none" });
  await press("Curatorix", "tab");
  await act(async () => navigate(shell, closeOverlay));
  const rooms = screen.getByRole("tab", { name: "Rooms" });
  tap(rooms);
  expect(rooms).not.toBeSelected();
  await pass(500);
  await press("Rooms", "tab");
  expect(rooms).toBeSelected();
});
