import { type AppAppearance, parseAppAppearance } from "./appearance";
import { type ConfigEnvelope, parseConfigEnvelope, parseFlags } from "./config-envelope";
import { recordOf, textOf } from "./json-record";
import { THEMES } from "./keyboard-themes";
import { clampSuggestScanLimit, SUGGEST_SCAN_LIMIT } from "./scan-limit";
import { parseWriterInference, type SharedConfig, type WriterInference } from "./shared-config";

const DEFAULT_FLAGS = {
  haptic_enabled: false,
  sound_enabled: false,
  popup_enabled: false,
  suggest_enabled: true,
  chat_capture_enabled: false,
  accessibility_button_enabled: false,
};

/** Each field is kept in the shared store under its own name. */
export type UserConfigData = typeof DEFAULT_FLAGS & {
  appearance: AppAppearance;
  theme: string;
  suggest_scan_limit: number;
  suggest_place: string;
  writer_inference: WriterInference;
};

/** The user's settings, which follow them to another device. */
export type UserConfigEnvelope = ConfigEnvelope<UserConfigData>;

export const DEFAULT_USER_CONFIG_DATA: UserConfigData = {
  appearance: "night",
  theme: "ink",
  ...DEFAULT_FLAGS,
  suggest_scan_limit: SUGGEST_SCAN_LIMIT.default,
  suggest_place: "",
  writer_inference: "api",
};

export const DEFAULT_USER_CONFIG: UserConfigEnvelope = {
  version: 1,
  data: DEFAULT_USER_CONFIG_DATA,
};

export const parseUserConfigEnvelope = (value: unknown): UserConfigEnvelope =>
  parseConfigEnvelope(value, parseUserConfigData);

export function parseUserConfigData(value: unknown): UserConfigData {
  const data = recordOf(value);
  return {
    appearance: parseAppAppearance(textOf(data.appearance)),
    theme: THEMES.find(({ id }) => id === data.theme)?.id ?? DEFAULT_USER_CONFIG_DATA.theme,
    ...parseFlags(data, DEFAULT_FLAGS),
    suggest_scan_limit: clampSuggestScanLimit(
      typeof data.suggest_scan_limit === "number" ? data.suggest_scan_limit : Number.NaN,
    ),
    suggest_place: textOf(data.suggest_place),
    writer_inference: parseWriterInference(data.writer_inference),
  };
}

/** The settings as this device has them. */
export const sharedConfigToUserPrefs = (
  config: SharedConfig,
  appearance: AppAppearance,
  suggestPlace = "",
): UserConfigData => parseUserConfigData({ ...config, appearance, suggest_place: suggestPlace });
