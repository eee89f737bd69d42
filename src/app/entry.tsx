import { AppRegistry } from "react-native";
import { initShellSentry, wrapShell } from "../platform/crash-reports";
import { App } from "./App";

initShellSentry();
AppRegistry.registerComponent("KeyboardApp", () => wrapShell(App));
