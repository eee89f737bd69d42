import { fieldsOf, textOf } from "../http/json-record";
import { type AppAppearance, parseAppAppearance } from "../shared-store/appearance";
import { THEMES } from "../shared-store/keyboard-themes";
import { clampSuggestScanLimit } from "../shared-store/scan-limit";
import {
  DEFAULT_CONFIG,
  parseSharedTexts,
  parseWriterInference,
  type SharedConfig,
  type Texts,
} from "../shared-store/shared-config";
import { type ConfigEnvelope, parseConfigEnvelope, parseFlags } from "./config-envelope";

/** The settings of the shared store that follow the user to another device. */
const FOLLOWING = [
  "theme",
  "haptic_enabled",
  "sound_enabled",
  "popup_enabled",
  "suggest_enabled",
  "suggest_scan_limit",
  "chat_capture_enabled",
  "accessibility_button_enabled",
  "writer_inference",
] as const;
type Following = Pick<SharedConfig, (typeof FOLLOWING)[number]>;

/** All that follow the user; each has the name of its key in the shared store. */
export interface UserConfigData extends Following {
  appearance: AppAppearance;
  suggest_place: string;
}

/** Those that the server has named. */
export type UserConfigEnvelope = ConfigEnvelope<Partial<UserConfigData>>;

const usual = FOLLOWING.map((key) => [key, DEFAULT_CONFIG[key]]);

export const DEFAULT_USER_CONFIG_DATA: UserConfigData = {
  ...Object.fromEntries(usual),
  appearance: "night",
  suggest_place: "",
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
