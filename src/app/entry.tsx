import { AppRegistry } from "react-native";
import { name } from "../../app.json";
import { initShellSentry, wrapShell } from "../platform/app-life/crash-reports";
import { App } from "./App";
import { installSignalClose } from "./signal-close";

installSignalClose();
initShellSentry();
AppRegistry.registerComponent(name, () => wrapShell(App));
