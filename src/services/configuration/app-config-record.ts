import { fieldsOf, textOf } from "../http/json-record";
import { type ConfigEnvelope, parseConfigEnvelope, parseFlags } from "./config-envelope";
import { DEFAULT_LAUNCH_CONFIG, type HomeSectionId, parseHomeSections } from "./home-sections";

/** Parts of the app that the server can switch off for everyone. */
export interface FeatureFlags {
  rooms: boolean;
  finds: boolean;
  chat_capture: boolean;
  brand_tools: boolean;
  voice: boolean;
}

export interface AppConfigData {
  sections: readonly HomeSectionId[];
  feature_flags: FeatureFlags;
  maintenance: { enabled: boolean; message: string };
  /** The oldest version that may run; "" lets every one run. */
  min_app_version: string;
  recommended_app_version: string;
}

/** What the server tells every installation, signed in or not. */
export type AppConfigEnvelope = ConfigEnvelope<AppConfigData>;

export const DEFAULT_FEATURE_FLAGS: FeatureFlags = {
  rooms: true,
  finds: true,
  chat_capture: true,
  brand_tools: true,
  voice: true,
};

export const DEFAULT_MAINTENANCE = { enabled: false, message: "" };

export const DEFAULT_APP_CONFIG_DATA: AppConfigData = {
  sections: DEFAULT_LAUNCH_CONFIG.sections,
  feature_flags: DEFAULT_FEATURE_FLAGS,
  maintenance: DEFAULT_MAINTENANCE,
  min_app_version: "",
  recommended_app_version: "",
};

export const DEFAULT_APP_CONFIG: AppConfigEnvelope = { version: 1, data: DEFAULT_APP_CONFIG_DATA };

export const parseAppConfigEnvelope = (value: unknown): AppConfigEnvelope =>
  parseConfigEnvelope(value, parseAppConfigData);

export function parseAppConfigData(value: unknown): AppConfigData {
  const data = fieldsOf(value);
  const maintenance = fieldsOf(data.maintenance);
  return {
    sections: parseHomeSections(data.sections),
    feature_flags: parseFlags(data.feature_flags, DEFAULT_FEATURE_FLAGS),
    maintenance: {
      enabled: Boolean(maintenance.enabled),
      message: textOf(maintenance.message),
    },
    min_app_version: textOf(data.min_app_version),
    recommended_app_version: textOf(data.recommended_app_version),
  };
}
