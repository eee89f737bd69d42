import type { ComponentType, ReactNode } from "react";
import type { FeatureFlags } from "../../services/configuration/app-config-record";
import type { ApiSession } from "../shell";
import type { OverlayKind, OverlayOf } from "../shell-state";

/** What decides whether an overlay can be drawn. */
export interface Drawing {
  session: ApiSession | null;
  flags: FeatureFlags;
}

/** How an overlay of one kind is drawn. */
export interface OverlayScreen<K extends OverlayKind> {
  /**
   * Names what is shown: another name plays the entrance anew. Without one the screen moves by
   * itself.
   */
  routeKey: ((overlay: OverlayOf<K>) => string) | null;
  /** Nothing when the overlay can't be shown now: then the places show. */
  draw: (overlay: OverlayOf<K>, drawing: Drawing) => ReactNode;
}

export type OverlayScreens<K extends OverlayKind> = { [Kind in K]: OverlayScreen<Kind> };

/** Draws a screen whether somebody is signed in or not. */
export const forAnyone =
  <K extends OverlayKind>(Screen: ComponentType<{ overlay: OverlayOf<K> }>) =>
  (overlay: OverlayOf<K>) => <Screen overlay={overlay} />;

/** Draws a screen for signed-in users alone, while the feature behind it is on. */
export const forSignedIn =
  <K extends OverlayKind>(
    Screen: ComponentType<{ overlay: OverlayOf<K>; session: ApiSession }>,
    isOn: (flags: FeatureFlags) => boolean = () => true,
  ) =>
  (overlay: OverlayOf<K>, { session, flags }: Drawing) =>
    session && isOn(flags) ? <Screen overlay={overlay} session={session} /> : null;
