/**
 * Somebody uses the whole app as it comes and logs out, with answers still on their way: whoever signs in
 * next finds the phone as if it were new.
 */
import {
  act,
  fireEvent,
  isHiddenFromAccessibility,
  render,
  screen,
} from "@testing-library/react-native";
import { Modal, NativeModules } from "react-native";
import { fakeKeyboardSide } from "../platform/testing";
import { storeSession } from "../services/account/signed-in";
import { type Session, sessionMark } from "../services/http/session";
import { ownTexts } from "../services/shared-store/testing";
import { dice, keepServerInTime, slowNetwork, startServer, walkSeeds } from "../services/testing";
import { type button, pass, passSlowly, press, pressBack, takesTouches, tap } from "../ui/testing";
import { rememberBannerSeen } from "../ui/tutorials/tutorial-memory";
import { App } from "./App";
import * as creating from "./create-shell";
import { finishLogin, signOut } from "./session";
import { navigate, type Shell } from "./shell";
import { closeOverlay, type Overlay, type Place, pushOverlay, setPlace } from "./shell-state";

const PAGES: readonly (Place | Overlay)[] = [
  "home",
  "rooms",
  "curatorix",
  "write",
  "zone",
  { kind: "notices" },
  { kind: "friends" },
  { kind: "assistant" },
  { kind: "reelCreator" },
  { kind: "finds", start: "compose" },
  { kind: "finds", start: "quick" },
  { kind: "profile", from: "home" },
  { kind: "profile", from: "home", account: true },
  { kind: "voice", mode: "form" },
  { kind: "voice", mode: "voice" },
  { kind: "search", source: "chats" },
  { kind: "search", source: "rooms" },
  { kind: "dashboard" },
  { kind: "settings" },
  { kind: "store" },
  { kind: "writer", face: "grammar" },
  { kind: "writer", face: "rewrite" },
  { kind: "writer", face: "rephrase" },
  { kind: "writer", face: "humanize" },
  { kind: "writer", face: "translate" },
  { kind: "writer", face: "detect" },
  { kind: "messages" },
];

/** What anybody may put away for good on this phone, and is away for all. */
const PUT_AWAY = {
  startup_dismiss_keyboard: true,
  home_setup_dismissed: true,
};
const STORIES = ["content", "collections", "rooms", "writer", "zone"];

// Whether the last check for a new build has failed is the phone's own as well.
NativeModules.AppConfig = { playStore: true };

const PRESSES = 80;

for (const kind of ["info", "warn", "error"] as const) {
  jest.spyOn(console, kind).mockImplementation(() => {});
}

let shell: Shell;
const { createShell } = creating;
jest.spyOn(creating, "createShell").mockImplementation(() => {
  shell = createShell();
  return shell;
});

const go = (page: Place | Overlay) =>
  act(() =>
    navigate(shell, (state) =>
      typeof page === "string"
        ? setPlace(closeOverlay(state), page)
        : pushOverlay(closeOverlay(state), page),
    ),
  );

async function enter(session: Session): Promise<void> {
  await act(() => storeSession(session));
  void finishLogin(shell, session);
  await passSlowly(3000);
}

/** Each signed-in device has a world of its own, which its late calls reach too. */
const servers = new Map<string, typeof fetch>();

function startWorld(email: string, onItsWay = () => {}) {
  jest.setSystemTime(new Date(2026, 11, 24, 10));
  const { session, controls } = startServer(email);
  keepServerInTime(controls);
  onItsWay();
  const calls = jest.mocked(globalThis.fetch);
  const own = calls.getMockImplementation() ?? fetch;
  servers.set(`Bearer ${session.deviceKey}`, own);
  calls.mockImplementation((url, options) => {
    const { Authorization = "" } = { ...options?.headers } as { Authorization?: string };
    return (servers.get(Authorization) ?? own)(url, options);
  });
  return { session, controls };
}

const TELLING = [
  "aria-label",
  "aria-selected",
  "aria-checked",
  "aria-disabled",
  "aria-expanded",
  "accessibilityState",
  "value",
];

/** The words of what is on screen, and how its controls stand. */
const shown = () =>
  screen.UNSAFE_root.findAll(({ type }: View) => typeof type === "string").flatMap(
    ({ props, children }: View) => [
      ...children.filter((child: unknown) => typeof child === "string"),
      ...TELLING.filter((name) => props[name]).map(
        (name) => `${name} ${JSON.stringify(props[name])}`,
      ),
    ],
  );

/** Signs somebody in and out again; gives all that their phone shows, keeps and sends meanwhile. */
async function visit(email: string, stored: Map<string, string>) {
  const { session, controls } = startWorld(email);
  await enter(session);
  const pages: Record<string, unknown> = {};
  for (const page of PAGES) {
    go(page);
    await passSlowly(800);
    pages[JSON.stringify(page)] = shown();
  }
  const sent = controls.requests().filter(({ method }) => method !== "GET");
  // On a slow line the server drops the key of who has left only after a while.
  const { app_left_keys, ...own } = ownTexts(stored);
  const kept = [...stored, ...Object.entries(own)]
    .filter(([key, text]) => text && key !== "settings_json")
    .sort();
  await leave();
  // Each sign-in has another key, and the members of a record stand in any order.
  const readKept = (text: unknown) => {
    const own = String(text).replace(session.deviceKey, "").replace(sessionMark(session), "");
    return own.startsWith("{") ? JSON.parse(own) : own;
  };
  return {
    pages,
    sent: sent.map(({ method, path, body }) => [method, path, body]),
    kept: kept.map(([key, text]) => [key, readKept(text)]),
  };
}

async function leave() {
  void signOut(shell);
  await pass(300);
}

type View = ReturnType<typeof button>;

const ROLES = ["button", "tab", "switch", "radio", "checkbox"];

const isControl = ({ type, props }: View) =>
  typeof type === "string" &&
  (type === "TextInput"
    ? props.editable !== false
    : ROLES.includes(props.role) && !props["aria-disabled"] && !props.accessibilityState?.disabled);

const nameOf = ({ props }: View) => String(props["aria-label"] ?? props.accessibilityLabel ?? "");

/** Goes anywhere, types into fields and presses whatever a finger can reach, but for the ways out. */
async function useAnyhow(roll: () => number): Promise<void> {
  const oneOf = <Item,>(items: readonly Item[]) => items[Math.floor(roll() * items.length)];
  for (let step = 0; step < PRESSES; step += 1) {
    const way = roll();
    const dialogs = screen.UNSAFE_queryAllByType(Modal);
    const dialog = dialogs.filter(({ props }) => props.visible !== false).at(-1);
    const control = oneOf<View>(
      (dialog ?? screen.UNSAFE_root)
        .findAll(isControl)
        .filter((view: View) => takesTouches(view) && !isHiddenFromAccessibility(view))
        .filter((view: View) => !/log out|sign out|leave|delete account/i.test(nameOf(view))),
    );
    if (way < 0.15) go(oneOf(PAGES) ?? "home");
    else if (way < 0.2 || !control) await pressBack();
    else if (control.type === "TextInput") fireEvent.changeText(control, `Hampi ${step}`);
    else tap(control);
    await pass(roll() * 1200);
  }
}

/** For the keyboard: it is still on its way at the log-out. */
async function pickLanguage(): Promise<void> {
  // Not the page that may be open there.
  go("home");
  await pass();
  go({ kind: "profile", from: "home" });
  await passSlowly(15_000);
  await press(/^Translate\. /);
  await press(/^Translate German/);
}

/** What the next user sees where nobody has been before them. */
let asNew: Awaited<ReturnType<typeof visit>> | undefined;

test.each(walkSeeds(1))(
  "after walk %i the next user finds a new phone",
  async (seed) => {
    const roll = dice(seed);
    const { stored } = fakeKeyboardSide({
      onboarded: "true",
      settings_json: JSON.stringify(PUT_AWAY),
    });
    for (const story of STORIES) await rememberBannerSeen(`${story}-activity`);
    render(<App />);
    await pass(1000);
    asNew ??= await visit("zoya@kiru.example", stored);

    const { session } = startWorld("asha@kiru.example", () => slowNetwork(roll));
    await enter(session);
    await useAnyhow(roll);
    await pickLanguage();
    await leave();

    expect(await visit("zoya@kiru.example", stored)).toEqual(asNew);
  },
  120_000,
);
