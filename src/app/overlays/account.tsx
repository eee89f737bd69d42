import { useMe } from "../../personas/account/use-me";
import { openFlorisSettings } from "../../platform/keyboard-side/shared-storage";
import { useStore } from "../../platform/store";
import { anybodyAt } from "../../services/http/session";
import type { SharedConfig } from "../../services/shared-store/shared-config";
import { deleteAccountAndSignOut } from "../account-deletion";
import { later } from "../later";
import { signOut } from "../session";
import { settingChanges } from "../settings";
import { storedSession, useSession, useShell } from "../shell";
import { useNavigation } from "../use-navigation";
import { forAnyone, forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

const DashboardScreen = later(
  () => import("../../home/dashboard/DashboardScreen"),
  "DashboardScreen",
);
const PurchasesScreen = later(() => import("../../home/store/PurchasesScreen"), "PurchasesScreen");
const SettingsScreen = later(() => import("../../home/settings/SettingsScreen"), "SettingsScreen");
const YouScreen = later(() => import("../../personas/you/YouScreen"), "YouScreen");

/** What is left to spend on writing; null while that isn't known. */
function useCredits() {
  const session = useSession();
  const me = useMe(session ?? anybodyAt(""), { enabled: session !== null });
  return {
    credits: me.answer?.credits_remaining ?? null,
    refreshCredits: () => session && void me.reload(),
  };
}

const openKeyboardSettings = () => void openFlorisSettings().catch(() => {});

function Dashboard() {
  const shell = useShell();
  const { pop, push } = useNavigation();
  const config = useStore(shell.config);
  const { onToggleSuggestions, onToggleHaptic } = settingChanges(shell);
  return (
    <DashboardScreen
      config={config}
      creditsRemaining={useCredits().credits}
      {...storedSession(config)}
      onBack={pop}
      onOpenStore={() => push({ kind: "store" })}
      onOpenKeyboard={openKeyboardSettings}
      onEditTone={() => push({ kind: "voice", mode: "form" })}
      onToggleSuggestions={onToggleSuggestions}
      onToggleHaptic={onToggleHaptic}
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
      creditsRemaining={useCredits().credits}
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
  const { credits, refreshCredits } = useCredits();
  return (
    <SettingsScreen
      config={config}
      creditsRemaining={credits}
      appearance={useStore(shell.appearance)}
      {...settingChanges(shell)}
      onBack={pop}
      onOpenFlorisSettings={openKeyboardSettings}
      onOpenLogin={() => push({ kind: "login" })}
      onOpenStore={() => push({ kind: "store" })}
      onOpenDashboard={() => push({ kind: "dashboard" })}
      onRefreshCredits={refreshCredits}
      onResumeSetup={() => push({ kind: "wizard", mode: "grantsOnly" })}
      onLogout={() => signOut(shell)}
      onDeleteAccount={(request) => deleteAccountAndSignOut(shell, request)}
    />
  );
}

export const accountOverlays: OverlayScreens<
  "dashboard" | "store" | "voice" | "profile" | "settings"
> = {
  dashboard: { draw: forAnyone(Dashboard) },
  store: { draw: forAnyone(Store) },
  voice: { routeKey: ({ mode }) => mode, draw: forSignedIn(Voice) },
  profile: { draw: forAnyone(Profile) },
  settings: { draw: forAnyone(Settings) },
};
