import { openFlorisSettings } from "../../platform/keyboard-side/shared-storage";
import { useStore } from "../../platform/store";
import type { AppAppearance } from "../../services/shared-store/appearance";
import type { SharedConfig } from "../../services/shared-store/shared-config";
import { later } from "../later";
import {
  type DeleteAccountRequest,
  deleteAccountAndSignOut,
  refreshCredits,
  signOut,
} from "../session";
import { changeAppearance, changeScanLimit, changeSetting, toggleSuggestions } from "../settings";
import { storedSession, useShell } from "../shell";
import { DashboardScreen, PurchasesScreen, SettingsScreen } from "../unbuilt";
import { useNavigation } from "../use-navigation";
import { forAnyone, forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

const YouScreen = later(() => import("../../personas/you/YouScreen"), "YouScreen");

const openKeyboardSettings = () => void openFlorisSettings().catch(() => {});

function Dashboard() {
  const shell = useShell();
  const { pop, push } = useNavigation();
  const config = useStore(shell.config);
  return (
    <DashboardScreen
      config={config}
      creditsRemaining={useStore(shell.credits)}
      {...storedSession(config)}
      onBack={pop}
      onOpenStore={() => push({ kind: "store" })}
      onOpenKeyboard={openKeyboardSettings}
      onEditTone={() => push({ kind: "voice", mode: "form" })}
      onToggleSuggestions={(on: boolean) => toggleSuggestions(shell, on)}
      onToggleHaptic={(on: boolean) => changeSetting(shell, "haptic_enabled", on)}
    />
  );
}

function Store() {
  const shell = useShell();
  const { pop, push } = useNavigation();
  const config = useStore(shell.config);
  return (
    <PurchasesScreen
      {...storedSession(config)}
      creditsRemaining={useStore(shell.credits)}
      onBack={pop}
      onTalkAgain={() => push({ kind: "voice", mode: "voice" })}
      onLogout={() => signOut(shell)}
    />
  );
}

function useYouCallbacks() {
  const shell = useShell();
  const { pop, push } = useNavigation();
  return {
    onBack: pop,
    onOpenSettings: () => push({ kind: "settings" }),
    onWriterSuggestionsSaved: (patch: Partial<SharedConfig>) => shell.config.change(patch),
  };
}

function Voice({ overlay, session }: OverlayProps<"voice">) {
  return <YouScreen {...session} initialMode={overlay.mode} {...useYouCallbacks()} />;
}

function Profile({ overlay }: Pick<OverlayProps<"profile">, "overlay">) {
  const config = useStore(useShell().config);
  return (
    <YouScreen
      {...storedSession(config)}
      initialMode="you"
      startAccount={overlay.account === true}
      {...useYouCallbacks()}
    />
  );
}

function Settings() {
  const shell = useShell();
  const { pop, push } = useNavigation();
  const config = useStore(shell.config);
  return (
    <SettingsScreen
      config={config}
      creditsRemaining={useStore(shell.credits)}
      appearance={useStore(shell.appearance)}
      onChangeAppearance={(appearance: AppAppearance) => changeAppearance(shell, appearance)}
      onBack={pop}
      onToggleHaptic={(on: boolean) => changeSetting(shell, "haptic_enabled", on)}
      onTogglePopup={(on: boolean) => changeSetting(shell, "popup_enabled", on)}
      onToggleSound={(on: boolean) => changeSetting(shell, "sound_enabled", on)}
      onToggleAccessibilityButton={(on: boolean) =>
        changeSetting(shell, "accessibility_button_enabled", on)
      }
      onTogglePeek={(on: boolean) => changeSetting(shell, "chat_capture_enabled", on)}
      onToggleWriterInference={(onDevice: boolean) =>
        changeSetting(shell, "writer_inference", onDevice ? "on_device" : "api")
      }
      onChangeScanLimit={(lines: number) => changeScanLimit(shell, lines)}
      onChangeWriterSuggestions={(patch: Partial<SharedConfig>) => shell.config.change(patch)}
      onSelectTheme={(themeId: string) => changeSetting(shell, "theme", themeId)}
      onOpenFlorisSettings={openKeyboardSettings}
      onOpenLogin={() => push({ kind: "login" })}
      onRefreshCredits={() => refreshCredits(shell, storedSession(config))}
      onOpenStore={() => push({ kind: "store" })}
      onOpenDashboard={() => push({ kind: "dashboard" })}
      onResumeSetup={() => push({ kind: "wizard", mode: "grantsOnly" })}
      onLogout={() => signOut(shell)}
      onDeleteAccount={(request: DeleteAccountRequest) => deleteAccountAndSignOut(shell, request)}
    />
  );
}

export const accountOverlays: OverlayScreens<
  "dashboard" | "store" | "voice" | "profile" | "settings"
> = {
  dashboard: { routeKey: () => "dashboard", draw: forAnyone(Dashboard) },
  store: { routeKey: () => "store", draw: forAnyone(Store) },
  voice: { routeKey: ({ mode }) => `voice:${mode}`, draw: forSignedIn(Voice) },
  profile: { routeKey: () => "profile", draw: forAnyone(Profile) },
  settings: { routeKey: () => "settings", draw: forAnyone(Settings) },
};
