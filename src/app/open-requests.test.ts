import { renderHook } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../platform/testing";
import type { ShareLanding } from "../services/finds/share-landing";
import { useLivePage } from "../ui/live-pages";
import { createShell } from "./create-shell";
import { followLink } from "./follow-link";
import { openFight, replayParked, showLanding } from "./open-requests";
import { navigate, type Shell } from "./shell";
import {
  back,
  initialShellState,
  type Overlay,
  popShell,
  pushOverlay,
  setPlace,
} from "./shell-state";
import { openFighter } from "./zone-requests";

jest.spyOn(console, "info").mockImplementation(() => {});

const TOKEN = "kiru-20260101120000-abc";

function shellAt(overlay: Overlay, deviceKey = "key"): Shell {
  fakeKeyboardSide();
  const shell = createShell();
  shell.navigation.set(initialShellState(overlay));
  shell.config.change({ auth_device_key: deviceKey, api_base_url: "https://a.example" });
  return shell;
}

// Each time that a link is followed counts.
const rooms = { kind: "finds", start: "rooms", askedAt: expect.any(Number) };
const LINKS: [string, object][] = [
  ["kiru://room/r%201", { overlay: { ...rooms, roomId: "r 1" } }],
  [`kiru://join/${TOKEN}`, { overlay: { ...rooms, inviteToken: TOKEN } }],
  [`https://kiru.example/join/${TOKEN}`, { overlay: { inviteToken: TOKEN } }],
  ["kiru://friends/requests", { overlay: { kind: "friends", tab: "requests" } }],
  ["kiru://friends/user/u1", { overlay: { kind: "friends", userId: "u1" } }],
  ["kiru://zone/fights/7", { overlay: { kind: "none" }, place: "zone" }],
  ["kiru://zone/profile", { overlay: { kind: "none" }, place: "zone" }],
];

test.each(LINKS)("%s opens what it names, over whatever shows", (link, state) => {
  const shell = shellAt({ kind: "notices" });
  followLink(shell, link);
  expect(shell.navigation.get()).toMatchObject(state);
});

test.each(LINKS)("%s waits until the user is in, and opens once", (link, state) => {
  const shell = shellAt({ kind: "login" }, "");
  followLink(shell, link);
  expect(shell.navigation.get().overlay.kind).toBe("login");

  shell.config.change({ auth_device_key: "key" });
  shell.navigation.set(initialShellState({ kind: "wizard", mode: "full" }));
  replayParked(shell);
  expect(shell.navigation.get().overlay.kind).toBe("wizard");

  shell.navigation.set(initialShellState());
  replayParked(shell);
  expect(shell.navigation.get()).toMatchObject(state);

  shell.navigation.set(initialShellState());
  replayParked(shell);
  expect(shell.navigation.get()).toEqual(initialShellState());
});

test.each(["kiru://find/f1", "kiru://curatorix"])("%s is not worth waiting for", (link) => {
  const shell = shellAt({ kind: "login" });
  followLink(shell, link);
  shell.navigation.set(initialShellState());
  replayParked(shell);
  expect(shell.navigation.get()).toEqual(initialShellState());

  followLink(shell, link);
  expect(shell.navigation.get()).not.toEqual(initialShellState());
});

test.each(["", "kiru://zone/fightsx", "kiru://nowhere", "https://example.com/"])(
  "%j opens nothing",
  (link) => {
    const shell = shellAt({ kind: "none" });
    const before = shell.navigation.get();
    followLink(shell, link);
    expect(shell.navigation.get()).toBe(before);
  },
);

test("each link to the library leads to its first page, also from one that is open there", () => {
  const shell = shellAt({ kind: "none" });
  const clock = jest.spyOn(Date, "now");
  for (const placeAskedAt of [1, 2]) {
    clock.mockReturnValueOnce(placeAskedAt);
    followLink(shell, "kiru://curatorix");
    expect(shell.navigation.get()).toMatchObject({ place: "curatorix", placeAskedAt });
  }
});

test("what is asked of Vazuva Vive is opened there, and left for where it was asked", () => {
  const shell = shellAt({ kind: "none" });
  const place = () => shell.navigation.get().place;
  const asked = () => shell.zoneRequests.take() as { leadBack?: () => void };
  navigate(shell, (state) => setPlace(state, "rooms"));
  openFight(shell, " a ");
  expect(place()).toBe("zone");
  const fight = asked();
  expect(fight).toMatchObject({ kind: "fight", fightId: "a" });
  openFighter(shell, " u1 ");
  // It is asked for right there, or over it.
  expect(asked()).toEqual({ kind: "fighter", userId: "u1" });
  navigate(shell, (state) => pushOverlay(state, { kind: "notices" }));
  openFight(shell, "b");
  expect(asked()).toEqual({ kind: "fight", fightId: "b" });
  fight.leadBack?.();
  expect(place()).toBe("rooms");
});

test("what is asked of Vazuva Vive over the assistant is opened right there", () => {
  const shell = shellAt({ kind: "battlezone" });
  openFight(shell, "a");
  expect(shell.navigation.get()).toEqual(initialShellState({ kind: "battlezone" }));
  expect(shell.zoneRequests.take()).toEqual({ kind: "fight", fightId: "a" });
});

test("links open over a fight and all that lies over it, and else take the place of what showed", () => {
  const shell = shellAt({ kind: "none" });
  const followAll = () => {
    const links = ["room/a", "room/b", "zone/fights/7", "find/f1", "curatorix", "friends"];
    for (const link of links) followLink(shell, `kiru://${link}`);
  };
  const wayBack = () => {
    const way: unknown[] = [];
    for (let next = back(shell.navigation.get()); next.handled; next = back(next.state)) {
      const { overlay, place } = next.state;
      const { kind, roomId = kind } = { roomId: undefined, ...overlay };
      way.push(`${place} ${roomId}`);
    }
    return way;
  };
  followAll();
  expect(wayBack()).toEqual(["curatorix none", "home none"]);

  navigate(shell, (state) => setPlace(state, "rooms"));
  const fight = renderHook(() => useLivePage(true));
  followAll();
  expect(wayBack()).toEqual([
    "curatorix none",
    "zone finds",
    "zone none",
    "rooms b",
    "rooms a",
    "rooms none",
    "home none",
  ]);
  fight.unmount();
});

describe("the card of a share", () => {
  const landing = (id: string) => ({ token: "t", find: { id } as ShareLanding, error: "" });
  const cardOf = (shell: Shell) => shell.navigation.get().overlay;

  test("is settled where it shows, and doesn't come back once it was left", () => {
    const shell = shellAt({ kind: "none" });
    showLanding(shell, landing(""), false);
    showLanding(shell, landing("f1"), true);
    expect(cardOf(shell)).toMatchObject({ kind: "shareSave", find: { id: "f1" } });

    navigate(shell, (state) => pushOverlay(state, { kind: "friends" }));
    showLanding(shell, landing("f2"), true);
    expect(cardOf(shell).kind).toBe("friends");
    navigate(shell, popShell);
    expect(cardOf(shell)).toMatchObject({ kind: "shareSave", find: { id: "f2" } });

    navigate(shell, popShell);
    showLanding(shell, landing("f3"), true);
    expect(cardOf(shell).kind).toBe("none");
  });

  test("waits for the end of the wizard, also without a session", () => {
    const shell = shellAt({ kind: "wizard", mode: "full" }, "");
    showLanding(shell, landing(""), false);
    showLanding(shell, landing("f1"), true);
    shell.navigation.set(initialShellState());
    replayParked(shell);
    expect(cardOf(shell)).toMatchObject({ kind: "shareSave", find: { id: "f1" } });
  });
});
