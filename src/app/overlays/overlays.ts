import type { Overlay, OverlayKind } from "../shell-state";
import { accountOverlays } from "./account";
import { assistantOverlays } from "./assistant";
import { findsOverlays } from "./finds";
import { launchOverlays } from "./launch";
import type { OverlayScreen, OverlayScreens } from "./overlay-screen";
import { socialOverlays } from "./social";
import { writerOverlays } from "./writer";
import { zoneOverlays } from "./zone";

const nothing = { draw: () => null };

/** Every overlay's screen. A feature adds its own in the file of its family. */
export const OVERLAYS: OverlayScreens<OverlayKind> = {
  none: nothing,
  /** It stands before the guards, so it is drawn apart. */
  tutorial: nothing,
  ...launchOverlays,
  ...accountOverlays,
  ...writerOverlays,
  ...findsOverlays,
  ...socialOverlays,
  ...assistantOverlays,
  ...zoneOverlays,
};

/** An overlay and its entry have the same kind, which the types can't follow through the table. */
export const screenOf = ({ kind }: Overlay) =>
  OVERLAYS[kind] as unknown as OverlayScreen<OverlayKind>;
