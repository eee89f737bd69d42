import type { ComponentType, ReactNode } from "react";
import type { FeatureFlags } from "../../services/configuration/app-config-record";
import type { Session } from "../../services/http/session";
import type { OverlayKind, OverlayOf } from "../shell-state";

/** What decides whether an overlay can be drawn. */
export interface Drawing {
  session: Session | null;
  flags: FeatureFlags;
}

/** What the screen of an overlay is given; those for anyone get no session. */
export interface OverlayProps<K extends OverlayKind> {
  overlay: OverlayOf<K>;
  session: Session;
}

/** How an overlay of one kind is drawn. */
export interface OverlayScreen<K extends OverlayKind> {
  /** What tells overlays of the kind apart: when it changes, the entrance plays anew. */
  routeKey?: (overlay: OverlayOf<K>) => string;
  /** Its screen has an entrance of its own. */
  movesItself?: true;
  /** Beneath what is opened from it, it stays as it was left, at rest. The others begin anew. */
  stays?: true;
  /** Nothing when the overlay can't be shown now: then the places show. */
  draw: (overlay: OverlayOf<K>, drawing: Drawing) => ReactNode;
}

export type OverlayScreens<K extends OverlayKind> = { [Kind in K]: OverlayScreen<Kind> };

/** Draws a screen whether somebody is signed in or not. */
export const forAnyone =
  <K extends OverlayKind>(Screen: ComponentType<Pick<OverlayProps<K>, "overlay">>) =>
  (overlay: OverlayOf<K>) => <Screen overlay={overlay} />;

/** Draws a screen for signed-in users alone, while the feature behind it is on. */
export const forSignedIn =
  <K extends OverlayKind>(
    Screen: ComponentType<OverlayProps<K>>,
    isOn: (flags: FeatureFlags) => boolean = () => true,
  ) =>
  (overlay: OverlayOf<K>, { session, flags }: Drawing) =>
    session && isOn(flags) ? <Screen overlay={overlay} session={session} /> : null;
