import { NativeModules } from "react-native";
import { askAgain } from "../ask-again";
import { answerInTime, answerOr, KNOWN_MS } from "../native-answer";
import { openOnce } from "../open-once";
import { quietly } from "../quietly";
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

/** Everything comes in one go, with the pictures that were shared. */
const ALL_MS = 15_000;

/** The text stored under a key, "" when there is none. */
export const getSharedItem = async (key: string) =>
  (await answerInTime(askAgain(PAUSES_MS, () => readItem(key)))) ?? "";

const readItem = async (key: string) => native()?.getItem(key);

/** The same of a key that the host app may refuse: "" then, without another try. */
export const findSharedItem = async (key: string) => answerOr("", readItem(key)).catch(() => "");

/** Stores a text where the keyboard reads it too. */
export const setSharedItem = async (key: string, text: string) =>
  answerInTime(Promise.resolve(native()?.setItem(key, text)));

/** Every stored text by its key, as of one moment. */
export const getAllShared = async () =>
  (await askAgain(PAUSES_MS, () => answerInTime(readAll(), ALL_MS))) ?? {};

const readAll = async () => native()?.getAll();

/**
 * Whether the keyboard's service that reads the visible chat is on. Fails when the phone doesn't say: after a "no" the
 * user's own setting would follow.
 */
export const isChatCaptureEnabled = async () =>
  (await answerInTime(Promise.resolve(native()?.isChatCaptureEnabled?.()), KNOWN_MS)) ?? false;

/** Whether the keyboard is enabled among the phone's input methods. */
export const isCustomImeEnabled = async () => answerOr(false, native()?.isCustomImeEnabled?.());

/** Whether the keyboard is the one in use. */
export const isCustomImeSelected = async () => answerOr(false, native()?.isCustomImeSelected?.());

export const openAccessibilitySettings = () =>
  openOnce("accessibility", async () =>
    answerOr(undefined, native()?.openAccessibilitySettings?.()),
  );

/** Opens the keyboard's own settings. */
export const openFlorisSettings = () =>
  openOnce("keyboard settings", async () => answerOr(undefined, native()?.openFlorisSettings?.()));

export const showInputMethodPicker = () =>
  openOnce("input method picker", async () =>
    answerOr(undefined, native()?.showInputMethodPicker?.()),
  );

/** Tells the keyboard's side which grant the user is about to give in a system screen. */
export const prepareGrantReturn = (grant: KeyboardGrant) =>
  quietly(() => native()?.prepareGrantReturn?.(grant));

/**
 * Works out the user's approximate place again; "" when there is none. Indoors that can take for ever: nobody is to
 * wait for it alone.
 */
export const refreshSuggestPlace = async () => (await native()?.refreshSuggestPlace?.()) ?? "";
