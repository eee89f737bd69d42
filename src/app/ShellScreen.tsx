import { type ReactNode, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { installedVersionName } from "../platform/app-life/app-update";
import { useStore } from "../platform/store";
import type { AppConfigData } from "../services/configuration/app-config-record";
import { DsLoadingWheel } from "../ui/ds/DsLoadingWheel";
import { useRowPause } from "../ui/press-pause";
import { ScreenTransition } from "../ui/ScreenTransition";
import { ScrollPlace } from "../ui/scroll-place";
import { ConfigBlockScreen } from "./ConfigBlockScreen";
import { later } from "./later";
import type { OverlayScreen } from "./overlays/overlay-screen";
import { OVERLAYS, type ScreenKind } from "./overlays/overlays";
import { Places } from "./places/Places";
import { ScreenGuard } from "./ScreenGuard";
import { useSession, useShell } from "./shell";
import { type OverlayKind, overlayHoldsLaunch } from "./shell-state";
import { mustUpdate } from "./update/must-update";
import { useNavigation } from "./use-navigation";

const TutorialPreview = later(
  () => import("../battlezone/core/tutorials/TutorialPreview"),
  "TutorialPreview",
);

/** These close by buttons where the next screen has some too: its bar at the foot, or its way back. */
const CLOSE_OVER_BUTTONS: OverlayKind[] = ["wizard", "shareSave", "search", "finds", "reelCreator"];

/** What fills the screen. The second tap on an overlay's last button presses nothing behind it. */
export function ShellScreen() {
  const { overlay } = useStore(useShell().navigation);
  const isResting = useRowPause(CLOSE_OVER_BUTTONS.filter((kind) => kind === overlay.kind));
  return (
    <View
      aria-disabled={isResting || undefined}
      style={[styles.screen, { pointerEvents: isResting ? "none" : "auto" }]}
    >
      <ShownScreen />
    </View>
  );
}

/** Decides what shows: the first that applies. */
function ShownScreen() {
  const shell = useShell();
  const ready = useStore(shell.ready);
  const { overlay, place, navDirection } = useStore(shell.navigation);
  const { data } = useStore(shell.appConfig);
  const session = useSession();
  const { pop } = useNavigation();
  const page = place === "zone" ? "home" : place;
  // An overlay takes the page down. Another page and another user begin at the top.
  const scrollPlace = useMemo(() => ({ page, session, y: 0 }), [page, session]);

  if (!ready) {
    return (
      <View style={styles.screen}>
        <DsLoadingWheel blocking label="Loading app" />
      </View>
    );
  }
  if (overlay.kind === "tutorial") return <TutorialPreview />;

  const block = blockOf(data, installedVersionName());
  if (block) return <ConfigBlockScreen {...block} />;

  let covering: ReactNode = null;
  if (overlay.kind !== "none") {
    // An overlay and its entry have the same kind, which the types can't follow through the table.
    const { routeKey, draw } = OVERLAYS[overlay.kind] as unknown as OverlayScreen<ScreenKind>;
    const drawn = draw(overlay, { session, flags: data.feature_flags });
    const screen = drawn && (
      <ScreenGuard shows={overlay} onLeave={overlayHoldsLaunch(overlay.kind) ? undefined : pop}>
        {drawn}
      </ScreenGuard>
    );
    covering =
      screen && routeKey ? (
        <ScreenTransition routeKey={routeKey(overlay)} direction={navDirection}>
          {screen}
        </ScreenTransition>
      ) : (
        screen || null
      );
    if (covering && overlayHoldsLaunch(overlay.kind)) return covering;
  }
  return (
    <>
      <ScrollPlace value={scrollPlace}>
        <Places session={session} isCovered={covering !== null} />
      </ScrollPlace>
      {covering}
    </>
  );
}

/** What keeps everybody out, if anything does. */
function blockOf({ maintenance, min_app_version }: AppConfigData, installed: string) {
  if (maintenance.enabled) {
    return {
      title: "Temporarily offline",
      message: maintenance.message || "KIRU is under maintenance. Try again soon.",
    };
  }
  if (mustUpdate(installed, min_app_version)) {
    return {
      title: "Update required",
      message: `This build (${installed}) is too old. Install ${min_app_version} or newer to continue.`,
    };
  }
  return null;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
