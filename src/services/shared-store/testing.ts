import * as reactNative from "react-native";
import { parseSettingsJson } from "./settings-json";

type App = typeof import("./choices") &
  typeof import("./known-choices") &
  typeof import("../account/signed-in") &
  typeof import("../configuration/user-config-refresh") &
  typeof import("../http/ended-sessions") &
  typeof import("../writing/writer-list-sync");

/** What the app has kept for itself in a store. */
export const ownTexts = (stored: Map<string, string>) =>
  parseSettingsJson(stored.get("settings_json") ?? "");

/** The app as it starts: nothing is left of what an earlier run had in mind. */
export function startApp(): App {
  const app = {};
  jest.isolateModules(() => {
    jest.doMock("react-native", () => reactNative);
    Object.assign(
      app,
      jest.requireActual("./choices"),
      jest.requireActual("./known-choices"),
      jest.requireActual("../account/signed-in"),
      jest.requireActual("../configuration/user-config-refresh"),
      jest.requireActual("../http/ended-sessions"),
      jest.requireActual("../writing/writer-list-sync"),
    );
  });
  return app as App;
}
