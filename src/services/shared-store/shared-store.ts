/** What the app keeps in the store that it shares with the keyboard. */
import { onNativeEvent } from "../../platform/keyboard-side/native-events";
import { SHARED_KEYS, type SharedKey } from "../../platform/keyboard-side/shared-keys";
import { getAllShared, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { hasEnded } from "../http/ended-sessions";
import { fieldsOf } from "../http/json-record";
import { recordReader, text } from "../http/record-reader";
import type { AppAppearance } from "./appearance";
import { bringUpToDate } from "./earlier-store";
import { clampSuggestScanLimit } from "./scan-limit";
import { parseSharedConfig, type SharedConfig } from "./shared-config";

let last: SharedConfig | undefined;

/** Everything that the app needs at its start, as of one moment. */
export async function readSharedConfig(): Promise<SharedConfig> {
  last = parseSharedConfig(await bringUpToDate(await getAllShared()));
  return last;
}

/**
 * As it was last read, for whoever is still here: screens draw by it until they have read the store anew.
 */
export const lastSharedConfig = (): SharedConfig | undefined =>
  last && hasEnded({ deviceKey: last.auth_device_key }) ? undefined : last;

export const writeFlag = (key: SharedKey, on: boolean) => setSharedItem(key, String(on));

export const writeAppearance = (appearance: AppAppearance) =>
  setSharedItem(SHARED_KEYS.appearance, appearance);

export const writeSuggestScanLimit = (lines: number) =>
  setSharedItem(SHARED_KEYS.suggestScanLimit, String(clampSuggestScanLimit(lines)));

/** Hears of each chat that the keyboard has read; the answer stops it. */
export const subscribeChatCapture = (listener: (result: ChatCapture) => void) =>
  onNativeEvent("ChatCaptureResult", (payload) => listener(readCapture(fieldsOf(payload))));

const readCapture = recordReader({
  snapshot_json: text,
  status: text,
  summary: text,
  at: text,
  trigger: text,
});
type ChatCapture = ReturnType<typeof readCapture>;
