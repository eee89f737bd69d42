import type { ContactThread } from "../services/writing/threads-client";
import {
  back,
  drawnPlaces,
  initialShellState,
  type Overlay,
  type Place,
  pushOverlay,
  pushPlace,
  setOverlay,
  setPlace,
  showsZone,
  updateContactThread,
} from "./shell-state";

const log = jest.spyOn(console, "info").mockImplementation(() => {});
beforeEach(() => log.mockClear());

const finds = (findId: string): Overlay => ({ kind: "finds", findId });
const at = (place: Place, overlay?: Overlay) => {
  const state = setPlace(initialShellState(), place);
  return overlay ? pushOverlay(state, overlay) : state;
};

test("overlays of one kind stack, and back returns through them", () => {
  let state = pushOverlay(pushOverlay(initialShellState(), finds("a")), finds("b"));
  expect(state).toMatchObject({ overlay: finds("b"), history: [{ overlay: finds("a") }] });

  state = back(state).state;
  expect(state).toMatchObject({ overlay: finds("a"), history: [], navDirection: "back" });
  state = back(state).state;
  expect(state.overlay.kind).toBe("none");
  expect(back(state)).toEqual({ state, handled: false });
});

test("a place over another, and over an overlay, leads back through them", () => {
  let state = pushPlace(pushOverlay(at("rooms"), finds("a")), "zone");
  expect(state).toMatchObject({ overlay: { kind: "none" }, place: "zone" });
  expect([...drawnPlaces(state)]).toEqual(["rooms", "zone"]);
  // From there the bar leads on, and back through each place once.
  state = pushPlace(pushPlace(state, "home"), "zone");
  const way: string[] = [];
  for (let next = back(state); next.handled; next = back(state)) {
    state = next.state;
    way.push(`${state.place} ${state.overlay.kind}`);
  }
  expect(way).toEqual(["home none", "rooms finds", "rooms none", "home none"]);
});

test("a place that already shows stays the very same state", () => {
  const home = initialShellState();
  expect(setPlace(home, "home")).toBe(home);
  expect(setPlace(pushOverlay(home, { kind: "notices" }), "home")).toMatchObject({
    overlay: { kind: "none" },
    navDirection: "back",
  });
  expect(log).not.toHaveBeenCalled();
});

test.each<[string, Overlay, ReturnType<typeof back>["state"]["overlay"]["kind"]]>([
  ["home's profile", { kind: "profile", from: "home" }, "none"],
  ["settings' profile", { kind: "profile", from: "settings" }, "settings"],
  ["a share's card", { kind: "shareSave", token: "", find: {} as never }, "none"],
])("back from %s", (_, overlay, next) => {
  const result = back(at("home", overlay));
  expect(result).toMatchObject({ handled: true, state: { overlay: { kind: next }, history: [] } });
});

test.each(["intro", "login"] as const)("back leaves the app from %s", (kind) => {
  expect(back(initialShellState({ kind })).handled).toBe(false);
});

test("back under a launch overlay turns the pager and keeps the overlay", () => {
  const state = { ...initialShellState({ kind: "login" }), place: "zone" } as const;
  expect(back(state)).toMatchObject({
    handled: true,
    state: { overlay: { kind: "login" }, place: "home" },
  });
  expect(log).not.toHaveBeenCalled();
  expect(back({ ...state, place: "rooms" }).handled).toBe(false);
});

test.each(["rooms", "zone"] as const)("back from %s goes home, and says so", (place) => {
  const state = at(place);
  log.mockClear();
  expect(back(state).state).toMatchObject({ place: "home", navDirection: "back" });
  expect(log).toHaveBeenCalledWith(`[shell] place ${place} -> home`);
});

test("Vazuva Vive shows on its own place alone", () => {
  expect(showsZone(setPlace(at("rooms"), "zone"))).toBe(true);
  expect(showsZone(setPlace(at("zone"), "home"))).toBe(false);
  expect(showsZone(setPlace(at("zone"), "write"))).toBe(false);
});

test("only an open contact takes the changed thread", () => {
  const thread = { id: "t" } as ContactThread;
  const contact = setOverlay(initialShellState(), { kind: "contact", thread });
  const changed = { ...thread, title: "New" };
  expect(updateContactThread(contact, changed).overlay).toEqual({
    kind: "contact",
    thread: changed,
  });

  const other = setOverlay(contact, { kind: "contact", thread: { ...thread, id: "u" } });
  expect(updateContactThread(other, changed)).toBe(other);

  const under = pushOverlay(contact, { kind: "store" });
  expect(updateContactThread(under, changed)).toBe(under);
});
