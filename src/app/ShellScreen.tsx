import { StyleSheet, View } from "react-native";
import { installedVersionName } from "../platform/app-life/app-update";
import { useStore } from "../platform/store";
import type { AppConfigData } from "../services/configuration/app-config-record";
import { DsLoadingWheel } from "../ui/ds/DsLoadingWheel";
import { PageLayer } from "../ui/PageLayer";
import { ScreenTransition } from "../ui/ScreenTransition";
import { renewAppConfig } from "./app-config";
import { ConfigBlockScreen } from "./ConfigBlockScreen";
import { later } from "./later";
import type { Drawing } from "./overlays/overlay-screen";
import { screenOf } from "./overlays/overlays";
import { Places } from "./places/Places";
import { ScreenGuard } from "./ScreenGuard";
import { useSession, useShell } from "./shell";
import { type Overlay, overlayHoldsLaunch } from "./shell-state";
import { mustUpdate } from "./update/must-update";
import { useNavigation } from "./use-navigation";

const TutorialPreview = later(
  () => import("../battlezone/core/tutorials/TutorialPreview"),
  "TutorialPreview",
);

/** What fills the screen: the first that applies. */
export function ShellScreen() {
  const shell = useShell();
  const ready = useStore(shell.ready);
  const { overlay, history } = useStore(shell.navigation);
  const overlays = [...history.map((below) => below.overlay), overlay];
  const { data } = useStore(shell.appConfig);
  const session = useSession();

  if (!ready) {
    return (
      <View style={styles.screen}>
        <DsLoadingWheel blocking label="Loading app" />
      </View>
    );
  }
  if (overlay.kind === "tutorial") return <TutorialPreview />;

  const block = blockOf(data, installedVersionName());
  if (block) {
    const askAgain = () => renewAppConfig(shell);
    // A build that is too old stays so.
    return (
      <ConfigBlockScreen {...block} onTryAgain={data.maintenance.enabled ? askAgain : undefined} />
    );
  }

  const drawing = { session, flags: data.feature_flags };
  const isCovered = screenOf(overlay).draw(overlay, drawing) !== null;
  return (
    <>
      {/* What waits for the setup isn't there yet. Asked for in settings, the setup covers what is open. */}
      {!(isCovered && overlayHoldsLaunch(overlay.kind) && history.length === 0) && (
        <Places session={session} isCovered={isCovered} />
      )}
      {overlays.map((opened, depth) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: what takes the place of another there is told apart by its kind
        <Opened key={depth} overlay={opened} drawing={drawing} isTop={opened === overlay} />
      ))}
    </>
  );
}

interface OpenedProps {
  overlay: Overlay;
  drawing: Drawing;
  /** The others lie beneath it. */
  isTop: boolean;
}

/** One of the overlays over each other. */
function Opened({ overlay, drawing, isTop }: OpenedProps) {
  const { navDirection } = useStore(useShell().navigation);
  const { pop } = useNavigation();
  const { routeKey, movesItself, stays, draw } = screenOf(overlay);
  const drawn = (isTop || stays) && draw(overlay, drawing);
  if (!drawn) return null;
  const screen = (
    <ScreenGuard shows={overlay} onLeave={overlayHoldsLaunch(overlay.kind) ? undefined : pop}>
      {drawn}
    </ScreenGuard>
  );
  return (
    <PageLayer isCovered={!isTop}>
      {movesItself ? (
        screen
      ) : (
        <ScreenTransition
          // It arrives anew from beneath another.
          routeKey={isTop && `${overlay.kind}:${routeKey?.(overlay)}`}
          direction={navDirection}
        >
          {screen}
        </ScreenTransition>
      )}
    </PageLayer>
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
