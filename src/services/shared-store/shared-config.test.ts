import { DEFAULT_CONFIG, parseSharedConfig } from "./shared-config";

test("an empty store reads as the defaults", () => {
  expect(parseSharedConfig({})).toEqual(DEFAULT_CONFIG);
});

test.each([
  ["suggest_scan_limit", "0", 1],
  ["suggest_scan_limit", "25", 20],
  ["suggest_scan_limit", "7.9", 7],
  ["suggest_scan_limit", " 12 lines", 12],
  ["suggest_scan_limit", "-4", 1],
  ["suggest_scan_limit", "abc", 5],
  ["haptic_enabled", "true", true],
  ["haptic_enabled", "TRUE", false],
  ["suggest_enabled", "1", false],
  ["suggest_enabled", "", true],
  ["theme", "", "ink"],
  ["theme", "made-up", "made-up"],
  ["writer_inference", "on_device", "on_device"],
  ["writer_inference", "ON_DEVICE", "api"],
])("%s stored as %j reads as %j", (key, text, value) => {
  expect(parseSharedConfig({ [key]: text })).toEqual({ ...DEFAULT_CONFIG, [key]: value });
});
