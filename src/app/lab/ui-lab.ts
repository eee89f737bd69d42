/** The UI lab: a page around the app that shows any of its screens straight away. */
import { pageParameter } from "../../platform/app-life/page-address";
import { createListeners } from "../../platform/store";
import type { AppAppearance } from "../../services/shared-store/appearance";
import { LAB_SCREEN_IDS } from "./lab-screens";

declare global {
  /** Set before the app starts, by the page that holds it. */
  var __KIRU_UI_LAB__: unknown;
}

export const isUiLab = () => globalThis.__KIRU_UI_LAB__ === true;

/** The screen that the page's address asks for. */
export function readLabScreen(): string | null {
  const id = pageParameter("screen");
  if (id === "matches" || id === "writer") return "home";
  return LAB_SCREEN_IDS.find((known) => known === id) ?? null;
}

const appearances = createListeners<AppAppearance>();
const screens = createListeners<string>();

export const subscribeLabAppearance = appearances.subscribe;
export const subscribeLabScreen = screens.subscribe;

export function publishLabAppearance(appearance: AppAppearance): void {
  if (isUiLab()) appearances.tell(appearance);
}

export function publishLabScreen(id: string): void {
  if (isUiLab()) screens.tell(id);
}
