import { DEMO_FIND_ID } from "../../services/finds/demo-find";
import { initialShellState, NO_OVERLAY, type Overlay, type ShellState } from "../shell-state";
import { SAMPLE_LANDING, SAMPLE_THREAD } from "./lab-fixtures";
import { isUiLab, readLabScreen } from "./ui-lab";

const OVERLAYS = new Map<string, Overlay>([
  ["shell", NO_OVERLAY],
  ["home", NO_OVERLAY],
  ["messages", { kind: "messages" }],
  ["search", { kind: "search", source: "chats" }],
  ["login", { kind: "login" }],
  ["wizard", { kind: "wizard", mode: "grantsOnly" }],
  ["interests", { kind: "wizard", mode: "interestsOnly" }],
  ["setup", { kind: "wizard", mode: "full" }],
  ["voice", { kind: "voice", mode: "voice" }],
  ["persona", { kind: "voice", mode: "you" }],
  ["profile", { kind: "voice", mode: "you" }],
  ["saved", { kind: "finds", start: "hub" }],
  ["find", { kind: "finds", findId: DEMO_FIND_ID }],
  ["rooms", { kind: "finds", start: "rooms" }],
  ["room", { kind: "finds", start: "rooms", roomId: "room-joined" }],
  ["live", { kind: "finds", start: "live" }],
  ["notices", { kind: "notices" }],
  ["reel", { kind: "reelCreator" }],
  ["assistant", { kind: "assistant" }],
  ["share", { kind: "shareSave", token: "lab-share", find: SAMPLE_LANDING }],
  ["contact", { kind: "contact", thread: SAMPLE_THREAD }],
  ["settings", { kind: "settings" }],
  ["themes", { kind: "settings" }],
  ["store", { kind: "store" }],
  ["dashboard", { kind: "dashboard" }],
  ["tutorial", { kind: "tutorial" }],
  ["intro", { kind: "intro" }],
  ["grammar", { kind: "writer", face: "grammar" }],
  ["rewrite", { kind: "writer", face: "rewrite" }],
  ["translate", { kind: "writer", face: "translate" }],
  ["detect", { kind: "writer", face: "detect" }],
  ["humanize", { kind: "writer", face: "humanize" }],
]);

/** Where the app is when it shows a screen of the lab; nothing for a screen that isn't the shell's. */
export function labScreenToState(id: string): ShellState | null {
  const overlay = OVERLAYS.get(id);
  // An overlay of its own each time: what was typed on the last one went with that.
  return overlay ? initialShellState({ ...overlay }) : null;
}

/** Where the app starts in the lab, when the page's address names a screen. */
export function labStartState(): ShellState | null {
  const id = isUiLab() && readLabScreen();
  return id ? labScreenToState(id) : null;
}
