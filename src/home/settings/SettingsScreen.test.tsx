/*
 * Renders the whole settings screen over a fake keyboard side and checks grants, deletion and
 * log-out. `show` sets what the phone answers, renders, and lets the first checks finish. Later
 * events are played by changing a mock's answer and then calling `returns.tell(true)`, as if the
 * user had come back to the app; the order matters, since the new check reads the answers of that
 * moment.
 */
import { render, screen, userEvent } from "@testing-library/react-native";
import { useState } from "react";
import { PermissionsAndroid } from "react-native";
import type { createListeners } from "../../platform/store";
import { fakeKeyboardSide } from "../../platform/testing";
import { answerAccessibilityConsent } from "../../services/grants/accessibility-consent";
import { DEFAULT_CONFIG, type SharedConfig } from "../../services/shared-store/shared-config";
import { button, pass, press, pressBack, tap } from "../../ui/testing";
import { SettingsScreen } from "./SettingsScreen";

// Jest lifts this call above the imports, so the factory fetches `createListeners` for itself.
// `returns` is exposed for the tests to fire; the focus listeners only accept subscribers.
jest.mock("../../platform/app-life/app-state", () => {
  const { createListeners: create } = jest.requireActual("../../platform/store");
  const [returns, focus] = [create(), create()];
  return {
    returns,
    onAppActive: returns.subscribe,
    onAppFocus: focus.subscribe,
    isAppFocused: jest.fn(() => true),
  };
});
/**
 * The same objects that the screen's code gets, so firing them here reaches its subscribers.
 */
const { returns, isAppFocused } = jest.requireMock<{
  returns: ReturnType<typeof createListeners<boolean>>;
  isAppFocused: jest.Mock;
}>("../../platform/app-life/app-state");

const has = jest.spyOn(PermissionsAndroid, "check");
const ask = jest.spyOn(PermissionsAndroid, "request");

/**
 * Shared by all the tests, and bare: none of these changes the config, so a test sees just the
 * call.
 */
const shell = {
  onBack: jest.fn(),
  onToggleHaptic: jest.fn(),
  onTogglePopup: jest.fn(),
  onToggleSound: jest.fn(),
  onSelectTheme: jest.fn(),
  onRefreshCredits: jest.fn(),
  onResumeSetup: jest.fn(),
  onLogout: jest.fn(),
  onDeleteAccount: jest.fn(),
};
/**
 * Kept apart from `shell`, because `Settings` wraps it to store the new value as well.
 */
const onTogglePeek = jest.fn();

/** Nothing of the keyboard is to be asked for any more. */
const DISMISSED = {
  settings_json: '{"startup_dismiss_accessibility":true,"startup_dismiss_keyboard":true}',
};

/**
 * Plays the shell's part for chat capture: the toggle is recorded and then written to `config`,
 * from which the screen reads it again. `texts` is spread last, so a test can replace the device
 * key too.
 */
function Settings(texts: Partial<SharedConfig>) {
  const [config, setConfig] = useState({ ...DEFAULT_CONFIG, auth_device_key: "key", ...texts });
  return (
    <SettingsScreen
      {...shell}
      config={config}
      onTogglePeek={(on) => {
        onTogglePeek(on);
        setConfig({ ...config, chat_capture_enabled: on });
      }}
    />
  );
}

/**
 * What is left out counts as granted, so a test names only what is off.
 */
interface Given {
  keyboard?: boolean;
  readsChats?: boolean;
  permissions?: boolean;
  config?: Partial<SharedConfig>;
  stored?: Record<string, string>;
}

/**
 * `keyboard` answers for both enabled and selected, and `permissions` gives one answer to every
 * permission check.
 */
async function show({ keyboard = true, readsChats = true, permissions = true, ...rest }: Given) {
  const phone = fakeKeyboardSide({ chat_capture_enabled: "true", ...rest.stored });
  phone.module.isCustomImeEnabled.mockResolvedValue(keyboard);
  phone.module.isCustomImeSelected.mockResolvedValue(keyboard);
  phone.module.isChatCaptureEnabled.mockResolvedValue(readsChats);
  has.mockResolvedValue(permissions);
  render(<Settings {...rest.config} />);
  await pass();
  return phone;
}

// Clearing drops the recorded calls but keeps the return values that were set. Focus is therefore
// put back by hand after a test that took it away.
beforeEach(() => {
  jest.clearAllMocks();
  isAppFocused.mockReturnValue(true);
});

/**
 * Matches both "the remaining permission" and "3 remaining permissions". A query gives null when
 * the row is absent, where a get would throw.
 */
const remaining = () => screen.queryByRole("button", { name: /remaining permission/ });
const smartSuggest = () => screen.queryByRole("switch", { name: "Smart Suggest" });

test("a service that was switched off in the phone's settings is off for the keyboard too", async () => {
  const { module } = await show({ config: { chat_capture_enabled: true } });
  expect(remaining()).toBeNull();
  // The press only opens the phone's settings. The service still runs, so the switch stays on and
  // the shell hears nothing.
  await press("Smart Suggest", "switch");
  expect(module.openAccessibilitySettings).toHaveBeenCalled();
  expect(smartSuggest()).toBeChecked();
  expect(onTogglePeek).not.toHaveBeenCalled();

  // The user has switched it off over there and comes back: the switch goes, one grant is missing,
  // and the shell is told once.
  module.isChatCaptureEnabled.mockResolvedValue(false);
  returns.tell(true);
  await pass();
  expect(smartSuggest()).toBeNull();
  expect(button("Turn on the remaining permission")).toBeOnTheScreen();
  expect(onTogglePeek.mock.calls).toEqual([[false]]);
});

// Only a clear "no" may turn the setting off. The second promise never settles, so the test lets
// 3000 ms pass to see that waiting too long isn't taken for one.
test.each([
  ["fails", () => Promise.reject(new Error("The keyboard is being updated"))],
  ["isn't answered", () => new Promise<never>(() => {})],
])("a check that %s turns nothing off", async (_, answer) => {
  const { module } = await show({ config: { chat_capture_enabled: true } });
  module.isChatCaptureEnabled.mockImplementation(answer);
  returns.tell(true);
  await pass(3000);
  expect(smartSuggest()).toBeChecked();
  expect(onTogglePeek).not.toHaveBeenCalled();
});

// The three are the keyboard being enabled, its being selected, and the accessibility service.
// Nothing was dismissed here, so the press resumes the setup instead of asking.
test("what the setup explains is left to the setup", async () => {
  const { module } = await show({ keyboard: false, readsChats: false });
  await press("Turn on 3 remaining permissions");
  expect(shell.onResumeSetup).toHaveBeenCalled();
  expect(module.prepareGrantReturn).not.toHaveBeenCalled();
});

test("each grant is asked for when the user is back from the one before", async () => {
  ask.mockResolvedValue("granted");
  const { module } = await show({ readsChats: false, permissions: false, stored: DISMISSED });
  await press("Turn on 3 remaining permissions");
  expect(remaining()).toBeDisabled();
  // Focus goes before the consent is answered, as if the phone's settings covered the app. Even a
  // minute later no permission is asked for.
  isAppFocused.mockReturnValue(false);
  answerAccessibilityConsent(true);
  await pass(60_000);
  expect(module.openAccessibilitySettings).toHaveBeenCalled();
  expect(ask).not.toHaveBeenCalled();

  module.isChatCaptureEnabled.mockResolvedValue(true);
  has.mockResolvedValue(true);
  returns.tell(true);
  await pass();
  // Two requests, for the microphone and the location; the third grant was the service.
  expect(ask).toHaveBeenCalledTimes(2);
  expect(onTogglePeek.mock.calls).toEqual([[true]]);
  expect(remaining()).toBeNull();
});

// Focus is never lost here, so the two requests follow without a return. All are denied, and the
// row stays enabled for another try.
test("whoever declines the consent is still asked for the rest", async () => {
  ask.mockResolvedValue("denied");
  await show({ readsChats: false, permissions: false, stored: DISMISSED });
  await press("Turn on 3 remaining permissions");
  answerAccessibilityConsent(false);
  await pass(3_000);
  expect(ask).toHaveBeenCalledTimes(2);
  expect(onTogglePeek).not.toHaveBeenCalled();
  expect(remaining()).toBeEnabled();
});

test("a deletion that fails says why, and can be tried again", async () => {
  await show({});
  shell.onDeleteAccount.mockRejectedValueOnce(new Error("Not now"));
  await press("Delete account");
  await press("I used email");
  // The sheet has just turned its page.
  await pass(500);
  // The blanks around the email are dropped on the way out, while the single blank typed as the
  // password arrives as it is.
  await userEvent.type(screen.getByLabelText("Email"), " asha@kiru.example ");
  expect(button("Delete forever")).toBeDisabled();
  await userEvent.type(screen.getByLabelText("Password"), " ");
  await press("Delete forever");
  const proof = { provider: "email", email: "asha@kiru.example", password: " " };
  expect(shell.onDeleteAccount).toHaveBeenCalledWith(proof);
  expect(screen.getByRole("alert")).toHaveTextContent("Not now");

  // Opening the sheet again clears the old failure.
  await press("Delete account");
  expect(screen.queryByText("Not now")).toBeNull();
});

test("a deletion goes on when its sheet is left, and no second one begins", async () => {
  await show({});
  // A promise that never settles holds the deletion in progress for the rest of the test.
  shell.onDeleteAccount.mockReturnValue(new Promise(() => {}));
  await press("Delete account");
  await press("Delete with Google");
  expect(button("Delete with Google")).toBeDisabled();
  // Back closes the sheet and stops there: the screen's own `onBack` isn't called.
  await pressBack();
  expect(screen.getByText("Deleting")).toBeOnTheScreen();
  expect(button("Delete account")).toBeDisabled();
  expect(shell.onBack).not.toHaveBeenCalled();
});

test("a double tap on the way out doesn't take it", async () => {
  await show({});
  await press(/^Log out/);
  // Lands the moment the question appears, and doesn't count; the later press on the same button
  // does.
  tap(button("Confirm leave"));
  expect(shell.onLogout).not.toHaveBeenCalled();
  // As with a server that doesn't answer.
  shell.onLogout.mockReturnValue(new Promise(() => {}));
  await press("Confirm leave");
  expect(shell.onLogout).toHaveBeenCalledTimes(1);
  expect(button("Confirm leave")).toBeDisabled();
});

test("without an account there is nothing to leave", async () => {
  await show({ config: { auth_device_key: "" } });
  expect(screen.queryByRole("button", { name: /^Log out|^Delete/ })).toBeNull();
  // The update card doesn't hang on the account, so it shows that the page itself was drawn.
  expect(button("Check for app update")).toBeOnTheScreen();
});
