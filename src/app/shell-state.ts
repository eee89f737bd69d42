import type { WizardMode } from "../onboarding/wizard-mode";
import type { ShareLanding } from "../services/finds/share-landing";
import type { BrandTool } from "../services/writing/suggest-client";
import type { ContactThread } from "../services/writing/threads-client";
import type { SearchSource } from "../social/search-source";
import type { WriterFace } from "../writer/writer-face";

export type Place = "home" | "zone" | "rooms" | "curatorix" | "write";

/** One full-screen layer over the places, with what its screen starts from. */
export type Overlay =
  | { kind: "none" }
  | { kind: "intro" }
  /** The server has put the user out, who is told so. */
  | { kind: "login"; isPutOut?: boolean }
  | { kind: "wizard"; mode: WizardMode }
  | { kind: "tutorial" }
  | { kind: "dashboard" }
  | { kind: "store" }
  | { kind: "writer"; face: WriterFace; draft?: string }
  | { kind: "brand"; tool: BrandTool }
  | { kind: "contact"; thread: ContactThread }
  | { kind: "voice"; mode: "voice" | "form" | "you" }
  | { kind: "profile"; from: string; account?: boolean }
  | { kind: "settings" }
  | { kind: "shareSave"; token: string; find: ShareLanding; error?: string }
  | { kind: "battlezone" }
  | {
      kind: "finds";
      findId?: string;
      /** When a link or a notice asked for it: each opens it anew, wherever the user has gone since. */
      askedAt?: number;
      start?: "hub" | "rooms" | "live" | "compose" | "quick";
      roomId?: string;
      inviteToken?: string;
      roomTag?: string;
    }
  | {
      kind: "search";
      source: SearchSource;
      roomId?: string;
      collectionId?: string;
      title?: string;
    }
  | { kind: "notices" }
  | { kind: "assistant" }
  | {
      kind: "friends";
      tab?: "friends" | "requests" | "search";
      userId?: string;
      /** When a link asked for it: it leads there also from wherever the user has gone since. */
      askedAt?: number;
    }
  | { kind: "reelCreator"; packId?: string; recents?: boolean }
  | { kind: "messages"; people?: boolean };

export type OverlayKind = Overlay["kind"];
export type OverlayOf<K extends OverlayKind> = Extract<Overlay, { kind: K }>;

/** What fills the screen: a place, or an overlay over it. */
interface View {
  overlay: Overlay;
  place: Place;
}

/** Where the user is. */
export interface ShellState extends View {
  /** What back returns to, the newest last. The place below an overlay isn't there: it only closes. */
  history: readonly View[];
  /** When a link or a notice asked for the place: each leads to its first page. */
  placeAskedAt?: number;
  /** Which way the next change of screen moves. */
  navDirection: "forward" | "back";
}

export const NO_OVERLAY: Overlay = { kind: "none" };

export const initialShellState = (overlay: Overlay = NO_OVERLAY): ShellState => ({
  overlay,
  place: "home",
  history: [],
  navDirection: "forward",
});

/** The history of what opens over what shows now. */
const historyOver = ({ overlay, place, history }: ShellState): readonly View[] => [
  ...history,
  { overlay, place },
];

export function pushOverlay(state: ShellState, overlay: Overlay): ShellState {
  if (state.overlay.kind === "none" && state.history.length === 0) {
    return setOverlay(state, overlay);
  }
  return { ...state, overlay, history: historyOver(state), navDirection: "forward" };
}

export const setOverlay = (state: ShellState, overlay: Overlay): ShellState => ({
  ...state,
  overlay,
  history: [],
  navDirection: overlay.kind === "none" ? "back" : "forward",
});

/** The very same state while no overlay shows. */
export const closeOverlay = (state: ShellState) =>
  state.overlay.kind === "none" ? state : setOverlay(state, NO_OVERLAY);

export function setPlace(state: ShellState, place: Place): ShellState {
  const isThere = state.place === place && state.overlay.kind === "none";
  if (isThere && state.history.length === 0) return state;

  logMove(state.place, place);
  const navDirection = place === "home" ? "back" : "forward";
  return { ...state, overlay: NO_OVERLAY, history: [], place, navDirection };
}

/** Leads to a place over what shows now, which stays. */
export function pushPlace(state: ShellState, place: Place): ShellState {
  // Nobody comes back to a place from itself.
  const history = historyOver(state).filter(
    (view) => view.overlay.kind !== "none" || view.place !== place,
  );
  return { ...setPlace(state, place), history };
}

/** What the back button does; a press that isn't handled is left to the phone. */
export function back(state: ShellState): { state: ShellState; handled: boolean } {
  const { overlay, history, place } = state;
  const handled = (change: Partial<ShellState>) => ({
    state: { ...state, ...change, navDirection: "back" as const },
    handled: true,
  });

  const previous = history.at(-1);
  if (previous) {
    logMove(place, previous.place);
    return handled({ ...previous, history: history.slice(0, -1) });
  }

  if (overlay.kind === "profile" && overlay.from !== "home") {
    return handled({ overlay: { kind: "settings" } });
  }
  const holdsLaunch = overlayHoldsLaunch(overlay.kind);
  if (overlay.kind !== "none" && !holdsLaunch) return handled({ overlay: NO_OVERLAY });

  // Beneath the login, Vazuva Vive alone gives way to Home.
  const isLast = holdsLaunch ? place !== "zone" : place === "home";
  if (isLast) return { state, handled: false };
  if (!holdsLaunch) logMove(place, "home");
  return handled({ place: "home" });
}

export const popShell = (state: ShellState) => back(state).state;

/** Whether an overlay keeps everything else waiting until the user is in. */
export const overlayHoldsLaunch = (kind: OverlayKind) =>
  kind === "intro" || kind === "login" || kind === "wizard";

// Some screens wait for the server before they close or change: by then another may show.
export const showsShare = ({ overlay }: Pick<View, "overlay">, token: string) =>
  overlay.kind === "shareSave" && overlay.token === token;

export const showsContact = ({ overlay }: ShellState, threadId: string) =>
  overlay.kind === "contact" && overlay.thread.id === threadId;

/** The places that are drawn: the one that shows or lies below an overlay, and those that back leads to. */
export const drawnPlaces = (state: ShellState): ReadonlySet<Place> =>
  new Set([...state.history, state].map(({ place }) => place));

/** Vazuva Vive beside Home. */
export const showsZone = ({ overlay, place }: ShellState) =>
  place === "zone" && overlay.kind === "none";

/** Gives the card of a share, also beneath others, what has become of it. */
export function updateShare(state: ShellState, card: OverlayOf<"shareSave">): ShellState {
  const update = <Shown extends View>(shown: Shown): Shown =>
    showsShare(shown, card.token) ? { ...shown, overlay: card } : shown;
  return { ...update(state), history: state.history.map(update) };
}

/** Gives the contact's screen, if it is open, the thread as it is now. */
export const updateContactThread = (state: ShellState, thread: ContactThread): ShellState =>
  showsContact(state, thread.id) ? { ...state, overlay: { kind: "contact", thread } } : state;

function logMove(from: Place, to: Place) {
  if (from !== to) console.info(`[shell] place ${from} -> ${to}`);
}
