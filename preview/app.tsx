import { createRoot } from "react-dom/client";
import { AppRegistry } from "react-native";
import "../src/app/entry";
import { phone } from "./phone";
import { SystemLayer } from "./system/SystemLayer";

window.__kiru = phone;

AppRegistry.runApplication("KeyboardApp", { rootTag: document.getElementById("app") });

const system = document.getElementById("system");
if (system) createRoot(system).render(<SystemLayer />);
