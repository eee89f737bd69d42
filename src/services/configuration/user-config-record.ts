import { fieldsOf, textOf } from "../http/json-record";
import { type AppAppearance, parseAppAppearance } from "../shared-store/appearance";
import { THEMES } from "../shared-store/keyboard-themes";
import { clampSuggestScanLimit, SUGGEST_SCAN_LIMIT } from "../shared-store/scan-limit";
import {
  parseSharedTexts,
  parseWriterInference,
  type SharedConfig,
  type Texts,
  type WriterInference,
} from "../shared-store/shared-config";
import { type ConfigEnvelope, parseConfigEnvelope, parseFlags } from "./config-envelope";

/** Each field has the name of its key in the shared store. */
export interface UserConfigData {
  appearance: AppAppearance;
  theme: string;
  haptic_enabled: boolean;
  sound_enabled: boolean;
  popup_enabled: boolean;
  suggest_enabled: boolean;
  suggest_scan_limit: number;
  suggest_place: string;
  chat_capture_enabled: boolean;
  accessibility_button_enabled: boolean;
  writer_inference: WriterInference;
}

/** The user's settings, which follow them to another device: those that the server has named. */
export type UserConfigEnvelope = ConfigEnvelope<Partial<UserConfigData>>;

export const DEFAULT_USER_CONFIG_DATA: UserConfigData = {
  appearance: "night",
  theme: "ink",
  haptic_enabled: false,
  sound_enabled: false,
  popup_enabled: false,
  suggest_enabled: true,
  suggest_scan_limit: SUGGEST_SCAN_LIMIT.default,
  suggest_place: "",
  chat_capture_enabled: false,
  accessibility_button_enabled: false,
  writer_inference: "api",
};

export const DEFAULT_USER_CONFIG: UserConfigEnvelope = {
  version: 1,
  data: DEFAULT_USER_CONFIG_DATA,
};

export const parseUserConfigEnvelope = (value: unknown): UserConfigEnvelope =>
  parseConfigEnvelope(value, parseUserConfigData);

/** Gives what was sent alone: nobody has set the rest back. */
export function parseUserConfigData(value: unknown): Partial<UserConfigData> {
  const data = fieldsOf(value);
  const limit = data.suggest_scan_limit;
  const settings: UserConfigData = {
    ...parseFlags(data, DEFAULT_USER_CONFIG_DATA),
    appearance: parseAppAppearance(textOf(data.appearance)),
    theme: THEMES.find(({ id }) => id === data.theme)?.id ?? DEFAULT_USER_CONFIG_DATA.theme,
    suggest_scan_limit: clampSuggestScanLimit(typeof limit === "number" ? limit : Number.NaN),
    suggest_place: textOf(data.suggest_place),
    writer_inference: parseWriterInference(data.writer_inference),
  };
  // The place is worked out on the phone: the server has none for who has never told it.
  const isTold = ([name, setting]: [string, unknown]) => data[name] !== undefined && setting !== "";
  return Object.fromEntries(Object.entries(settings).filter(isTold));
}

/** The settings as this device has them. */
export const sharedConfigToUserPrefs = (
  config: SharedConfig,
  appearance: AppAppearance,
  suggestPlace = "",
): UserConfigData => ({
  ...DEFAULT_USER_CONFIG_DATA,
  ...parseUserConfigData({ ...config, appearance, suggest_place: suggestPlace }),
});

/** Settings as the shared store has them, for the server. */
export const settingsFromTexts = ({ appearance, ...texts }: Texts): Partial<UserConfigData> => ({
  ...parseSharedTexts(texts),
  ...(appearance !== undefined && { appearance: parseAppAppearance(appearance) }),
});

export const textsFromSettings = (data: Partial<UserConfigData>): Texts =>
  Object.fromEntries(Object.entries(data).map(([key, value]) => [key, String(value)]));
