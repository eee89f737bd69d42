import { createRoot } from "react-dom/client";
import { AppRegistry } from "react-native";
import { GOOGLE_ACCOUNTS } from "../server/accounts.seeds";
import "../src/app/entry";
import { loadAhead } from "../src/app/later";
import { takeBrowserBack } from "../src/platform/app-life/back";
import { pageParameter } from "../src/platform/app-life/page-address";
import { googleAccounts } from "../src/platform/sign-in/google-sign-in";
import { phone } from "./phone";
import { SystemLayer } from "./system/SystemLayer";

window.__kiru = phone;
window.__KIRU_UI_LAB__ = pageParameter("lab") === "on";
// In the lab, back leads through the screens that were looked at.
if (!window.__KIRU_UI_LAB__) takeBrowserBack();
googleAccounts.set(GOOGLE_ACCOUNTS.map(({ email }) => email));

AppRegistry.runApplication("KeyboardApp", { rootTag: document.getElementById("app") });

// While the first page is being looked at. Safari tells nobody when it is idle.
const { requestIdleCallback = setTimeout } = window;
window.addEventListener("load", () => requestIdleCallback(() => loadAhead()));

const system = document.getElementById("system");
if (system) createRoot(system).render(<SystemLayer />);
