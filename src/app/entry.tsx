import { AppRegistry } from "react-native";
import { name } from "../../app.json";
import { installVideoSettings } from "../battlezone/detect/camera/video-settings";
import { initShellSentry, wrapShell } from "../platform/app-life/crash-reports";
import { App } from "./App";
import { installSignalClose } from "./signal-close";

installSignalClose();
installVideoSettings();
initShellSentry();
AppRegistry.registerComponent(name, () => wrapShell(App));
