import { fakeKeyboardSide } from "../platform/testing";
import { buildPostLoginWizardConfig } from "./post-login-wizard";
import { hasPendingGrantGuides } from "./startup-grants";
import { dismissStartupPrompt } from "./startup-prompts";
import type { WizardMode } from "./wizard-mode";

const GUIDE = "enable_accessibility";
const ACCESS = "keyboard_access";
const BOTH_OFF = '{"startup_dismiss_accessibility":true,"startup_dismiss_keyboard":true}';

async function stepIds(mode: WizardMode, interestsDone = false) {
  const persona = { apiBaseUrl: "https://kiru.example", deviceKey: "key", mode: "voice" } as const;
  const plan = await buildPostLoginWizardConfig(persona, { mode, interestsDone });
  return plan?.steps.map(({ id }) => id);
}

test.each<[WizardMode, boolean, string, string[] | undefined]>([
  ["full", false, "", ["persona", GUIDE, ACCESS, "interests"]],
  ["full", true, BOTH_OFF, ["persona"]],
  ["grantsOnly", false, "", [GUIDE, ACCESS, "interests"]],
  ["grantsOnly", true, '{"startup_dismiss_keyboard":"true"}', [GUIDE, ACCESS]],
  ["grantsOnly", true, '{"startup_dismiss_keyboard":true}', [GUIDE]],
  ["grantsOnly", true, BOTH_OFF, undefined],
  ["interestsOnly", false, "", ["interests"]],
  ["interestsOnly", true, "", undefined],
])("%s with interests done %s and the settings %j: %j", async (mode, done, settings, ids) => {
  fakeKeyboardSide({ settings_json: settings });
  expect(await stepIds(mode, done)).toEqual(ids);
});

test("a phone that can't say what is granted or dismissed is asked for everything", async () => {
  const { module } = fakeKeyboardSide({ settings_json: BOTH_OFF });
  module.getItem.mockRejectedValue(new Error("locked"));
  module.isCustomImeEnabled.mockRejectedValue(new Error("gone"));
  expect(await stepIds("grantsOnly", true)).toEqual([GUIDE, ACCESS]);
});

test("prompts that the user turns off stay off, and other settings are kept", async () => {
  const { stored } = fakeKeyboardSide({ settings_json: '{"profile_avatar":2}' });
  expect(await hasPendingGrantGuides()).toBe(true);
  await Promise.all([dismissStartupPrompt("keyboard"), dismissStartupPrompt("accessibility")]);
  expect(await hasPendingGrantGuides()).toBe(false);
  expect(JSON.parse(stored.get("settings_json") ?? "")).toEqual({
    profile_avatar: 2,
    startup_dismiss_keyboard: true,
    startup_dismiss_accessibility: true,
  });
});
