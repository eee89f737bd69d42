import type { OverlayKind } from "../shell-state";
import { accountOverlays } from "./account";
import { assistantOverlays } from "./assistant";
import { findsOverlays } from "./finds";
import { launchOverlays } from "./launch";
import type { OverlayScreens } from "./overlay-screen";
import { socialOverlays } from "./social";
import { writerOverlays } from "./writer";
import { zoneOverlays } from "./zone";

/** The tutorial stands before the guards, so it is drawn apart. */
export type ScreenKind = Exclude<OverlayKind, "none" | "tutorial">;

/** Every overlay's screen. A feature adds its own in the file of its family. */
export const OVERLAYS: OverlayScreens<ScreenKind> = {
  ...launchOverlays,
  ...accountOverlays,
  ...writerOverlays,
  ...findsOverlays,
  ...socialOverlays,
  ...assistantOverlays,
  ...zoneOverlays,
};
