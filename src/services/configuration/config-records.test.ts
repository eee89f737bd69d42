import { DEFAULT_CONFIG } from "../shared-store/shared-config";
import {
  DEFAULT_APP_CONFIG,
  DEFAULT_APP_CONFIG_DATA,
  DEFAULT_FEATURE_FLAGS,
  parseAppConfigData,
  parseAppConfigEnvelope,
} from "./app-config-record";
import {
  DEFAULT_USER_CONFIG_DATA,
  parseUserConfigData,
  parseUserConfigEnvelope,
  sharedConfigToUserPrefs,
} from "./user-config-record";

test.each([null, "maintenance", [], {}, { version: 1, data: 7 }])(
  "%j reads as the app's defaults, and sets nothing for its user",
  (answer) => {
    expect(parseAppConfigEnvelope(answer)).toEqual(DEFAULT_APP_CONFIG);
    expect(parseUserConfigEnvelope(answer)).toEqual({ version: 1, data: {} });
  },
);

test.each([
  [3.9, 3],
  ["12", 12],
  [0, 1],
  [null, 1],
  ["new", 1],
])("version %j counts as %i", (version, read) => {
  expect(parseAppConfigEnvelope({ version, data: {} }).version).toBe(read);
});

test("a bare data record is taken for an envelope", () => {
  expect(parseAppConfigEnvelope({ min_app_version: "1.4" })).toEqual({
    version: 1,
    data: { ...DEFAULT_APP_CONFIG_DATA, min_app_version: "1.4" },
  });
});

test.each([
  [
    { feature_flags: { rooms: null } },
    { feature_flags: { ...DEFAULT_FEATURE_FLAGS, rooms: false } },
  ],
  [{ feature_flags: "none" }, {}],
  [{ maintenance: "soon" }, {}],
  [{ maintenance: { enabled: "false" } }, { maintenance: { enabled: true, message: "" } }],
  [{ min_app_version: 2 }, {}],
])("of the app's data %j is read as %j", (sent, read) => {
  expect(parseAppConfigData(sent)).toEqual({ ...DEFAULT_APP_CONFIG_DATA, ...read });
});

test.each([
  [{ theme: "forest" }, { theme: "forest" }],
  [
    { theme: "Forest", haptic_enabled: true },
    { theme: "ink", haptic_enabled: true },
  ],
  [{ suggest_enabled: 0 }, { suggest_enabled: false }],
  [{ suggest_scan_limit: 50 }, { suggest_scan_limit: 20 }],
  [{ suggest_scan_limit: 0.4 }, { suggest_scan_limit: 1 }],
  [{ suggest_scan_limit: "9" }, { suggest_scan_limit: 5 }],
  [{ appearance: "light" }, { appearance: "light" }],
  [{ writer_inference: "device" }, { writer_inference: "api" }],
  [{ suggest_place: "", language: "hindi" }, {}],
])("of the user's data %j is read as %j", (sent, read) => {
  expect(parseUserConfigData(sent)).toEqual(read);
});

test("a device's settings become the user's, without the rest of its store", () => {
  const config = { ...DEFAULT_CONFIG, theme: "neon", popup_enabled: true, auth_device_key: "key" };
  expect(sharedConfigToUserPrefs(config, "system", "Bengaluru")).toEqual({
    ...DEFAULT_USER_CONFIG_DATA,
    theme: "neon",
    popup_enabled: true,
    appearance: "system",
    suggest_place: "Bengaluru",
  });
});
