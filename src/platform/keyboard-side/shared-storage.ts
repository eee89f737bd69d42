import { NativeModules } from "react-native";
import { askAgain } from "../ask-again";
import type { KeyboardGrant } from "./shared-storage.types";

/** What the host app offers; older ones lack some of the later operations. */
interface NativeStorage {
  getItem: (key: string) => Promise<string | null | undefined>;
  setItem: (key: string, text: string) => Promise<void>;
  getAll: () => Promise<Record<string, string>>;
  isChatCaptureEnabled?: () => Promise<boolean>;
  isCustomImeEnabled?: () => Promise<boolean>;
  isCustomImeSelected?: () => Promise<boolean>;
  openAccessibilitySettings?: () => Promise<void>;
  openFlorisSettings?: () => Promise<void>;
  showInputMethodPicker?: () => Promise<void>;
  prepareGrantReturn?: (grant: KeyboardGrant) => Promise<void>;
  refreshSuggestPlace?: () => Promise<string | null | undefined>;
}

/** Absent in a build without the keyboard: then every read is empty and every write is dropped. */
const native = (): NativeStorage | undefined => NativeModules.SharedStorage;

/** A store that fails for a moment must not pass for one that knows nobody, and holds nothing. */
const PAUSES_MS = [100, 400, 1500];

/** The text stored under a key, "" when there is none. */
export const getSharedItem = async (key: string) =>
  (await askAgain(PAUSES_MS, async () => native()?.getItem(key))) ?? "";

/** Stores a text where the keyboard reads it too. */
export const setSharedItem = async (key: string, text: string) => native()?.setItem(key, text);

/** Every stored text by its key, as of one moment. */
export const getAllShared = async () =>
  (await askAgain(PAUSES_MS, async () => native()?.getAll())) ?? {};

/** Whether the keyboard's service that reads the visible chat is on. */
export const isChatCaptureEnabled = async () => (await native()?.isChatCaptureEnabled?.()) ?? false;

/** Whether the keyboard is enabled among the phone's input methods. */
export const isCustomImeEnabled = async () => (await native()?.isCustomImeEnabled?.()) ?? false;

/** Whether the keyboard is the one in use. */
export const isCustomImeSelected = async () => (await native()?.isCustomImeSelected?.()) ?? false;

export const openAccessibilitySettings = async () => native()?.openAccessibilitySettings?.();

/** Opens the keyboard's own settings. */
export const openFlorisSettings = async () => native()?.openFlorisSettings?.();

export const showInputMethodPicker = async () => native()?.showInputMethodPicker?.();

/** Tells the keyboard's side which grant the user is about to give in a system screen. */
export const prepareGrantReturn = async (grant: KeyboardGrant) =>
  native()?.prepareGrantReturn?.(grant);

/** Works out the user's approximate place again; "" when there is none. */
export const refreshSuggestPlace = async () => (await native()?.refreshSuggestPlace?.()) ?? "";
