import { deleteToken } from "@react-native-firebase/messaging";
import { waitFor } from "@testing-library/react-native";
import { PermissionsAndroid } from "react-native";
import { tellLineBack } from "../../platform/app-life/line";
import { fakeKeyboardSide } from "../../platform/testing";
import { endSession } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import { startServer } from "../../services/testing";
import { createShell } from "../create-shell";
import { startListeners } from "../listeners";

/** Google gives the phone another one once that has ended. */
let mockAddress = 1;
jest.mock("../../platform/native-parts", () => ({
  hasNativeParts: (name: string) => name.startsWith("NativeRNFB"),
}));
jest.mock("@react-native-firebase/messaging", () => ({
  getMessaging: () => ({}),
  getToken: async () => `phone-${mockAddress}`,
  deleteToken: jest.fn(async () => {
    mockAddress += 1;
  }),
  onMessage: () => () => {},
  onTokenRefresh: () => () => {},
  onNotificationOpenedApp: () => () => {},
  getInitialNotification: async () => null,
}));

jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("granted");

test("what is still sent to who has logged out doesn't reach the phone's next user", async () => {
  fakeKeyboardSide();
  const { signIn, controls } = startServer();
  const shell = createShell();
  const stop = startListeners(shell);
  const logIn = ({ apiBaseUrl, deviceKey }: Session) =>
    shell.config.change({ api_base_url: apiBaseUrl, auth_device_key: deviceKey });
  const logOutOffline = () => {
    jest.mocked(deleteToken).mockRejectedValueOnce(new Error("SERVICE_NOT_AVAILABLE"));
    endSession({ apiBaseUrl: "", deviceKey: shell.config.get().auth_device_key });
  };
  const isReachedAt = (token: string) =>
    waitFor(() =>
      expect(controls.requests()).toContainEqual(
        expect.objectContaining({ path: "/api/v1/finds/rooms/push-token", body: { token } }),
      ),
    );

  // The first address is that of somebody who had logged out when the app ended.
  shell.ready.set(true);
  logIn(signIn("asha@kiru.example"));
  await isReachedAt("phone-2");

  logOutOffline();
  logIn(signIn("leo@kiru.example"));
  await isReachedAt("phone-3");

  logOutOffline();
  tellLineBack();
  await waitFor(() => expect(mockAddress).toBe(4));
  // Once is enough.
  tellLineBack();
  await new Promise(setImmediate);
  expect(mockAddress).toBe(4);
  stop();
});
