import { createRemembered } from "../remembered";
import { showSystemPage } from "../system";
import { roomNotices } from "./app-config";
import { mustKnow } from "./shared-keys";
import type { KeyboardGrant } from "./shared-storage.types";

const PREFIX = "shared/";

/** The grants that the system pages switch. */
export const keyboardGrants = createRemembered("keyboard-grants", {
  readsChats: false,
  enabled: false,
  selected: false,
});

type Operation = "getItem" | "setItem" | "getAll" | "refreshSuggestPlace";

const failing = new Set<Operation>();

/** Makes an operation fail until it is mended, to see what the app does then. */
export function breakStorage(operation: Operation, broken: boolean): void {
  if (broken) failing.add(operation);
  else failing.delete(operation);
}

function mustWork(operation: Operation) {
  if (failing.has(operation)) throw new Error(`SharedStorage.${operation} failed`);
}

export async function getSharedItem(key: string): Promise<string> {
  mustWork("getItem");
  mustKnow(key);
  return localStorage.getItem(PREFIX + key) ?? "";
}

export const findSharedItem = (key: string): Promise<string> => getSharedItem(key).catch(() => "");

export async function setSharedItem(key: string, text: string): Promise<void> {
  mustWork("setItem");
  mustKnow(key);
  // The next user of the phone would read them.
  if (key === "auth_device_key" && text !== localStorage.getItem(PREFIX + key)) roomNotices.set([]);
  localStorage.setItem(PREFIX + key, text);
}

export async function getAllShared(): Promise<Record<string, string>> {
  mustWork("getAll");
  const stored = Object.entries(localStorage).filter(([key]) => key.startsWith(PREFIX));
  return Object.fromEntries(stored.map(([key, text]) => [key.slice(PREFIX.length), text]));
}

export const isChatCaptureEnabled = async () => keyboardGrants.get().readsChats;
export const isCustomImeEnabled = async () => keyboardGrants.get().enabled;
export const isCustomImeSelected = async () =>
  keyboardGrants.get().enabled && keyboardGrants.get().selected;

export const openAccessibilitySettings = async () => showSystemPage("accessibility");
export const openFlorisSettings = async () => showSystemPage("keyboard-settings");
export const showInputMethodPicker = async () => showSystemPage("input-method-picker");

export const prepareGrantReturn = (_grant: KeyboardGrant) => {};

/** The browser's phone always stands in the same place. */
const PLACE = "Indiranagar, Bengaluru";

export async function refreshSuggestPlace(): Promise<string> {
  mustWork("refreshSuggestPlace");
  await setSharedItem("suggest_place", PLACE);
  return PLACE;
}
