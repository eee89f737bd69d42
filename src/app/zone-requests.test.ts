/*
 * Tries a game twice without the camera and compares the alerts: a plain refusal only explains, a
 * lasting one also offers the settings.
 */
import { Alert, Linking, PermissionsAndroid } from "react-native";
import { createShell } from "./create-shell";
import { tryGame } from "./zone-requests";

const alert = jest.spyOn(Alert, "alert").mockImplementation(() => {});
// The permission is never held already, so both tries have to ask for it.
jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(false);

test("a game leads to the phone's settings once the phone no longer asks for the camera", async () => {
  const openSettings = jest.spyOn(Linking, "openSettings").mockResolvedValue();
  const request = jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("denied");
  const shell = createShell();
  const message = "Allow the camera to open this game.";
  await tryGame(shell, "squats");
  expect(alert).toHaveBeenLastCalledWith("Camera", message);

  request.mockResolvedValue("never_ask_again");
  await tryGame(shell, "squats");
  // The third argument is the list of buttons, which the first alert was expected without.
  expect(alert).toHaveBeenLastCalledWith("Camera", message, expect.anything());
  // Settings may open only through the button, which is found by its text and pressed next.
  expect(openSettings).not.toHaveBeenCalled();
  alert.mock.lastCall?.[2]?.find(({ text }) => text === "Open settings")?.onPress?.();
  expect(openSettings).toHaveBeenCalledTimes(1);
});
