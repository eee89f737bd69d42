import { AppRegistry } from "react-native";
import { installVideoSettings } from "../battlezone/detect/video-settings";
import { initShellSentry, wrapShell } from "../platform/crash-reports";
import { App } from "./App";
import { installSignalClose } from "./signal-close";

installSignalClose();
installVideoSettings();
initShellSentry();
AppRegistry.registerComponent("KeyboardApp", () => wrapShell(App));
