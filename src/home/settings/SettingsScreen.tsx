/*
 * Lays out the settings page as a scroll of cards and hands each one its values and callbacks. It
 * keeps no state of its own: settings come from `config`, and what the phone allows comes from
 * `useSettingsGrants`, which also gets the callbacks to report through. Whether there is a device
 * key decides on the account card and on the wording of the pill and the foot note.
 */
import { StyleSheet, View } from "react-native";
import { isPlayStoreBuild } from "../../platform/keyboard-side/app-config";
import type { AppAppearance } from "../../services/shared-store/appearance";
import type { SharedConfig } from "../../services/shared-store/shared-config";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { FootNote } from "../../ui/glow/FootNote";
import { GlowPage } from "../../ui/glow/GlowPage";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { AccountCard, type AccountCardProps } from "./AccountCard";
import { KeyboardCard, type KeyboardCardProps } from "./KeyboardCard";
import { PermissionsCard } from "./PermissionsCard";
import { settingsLook } from "./settings-look";
import { UpdateCard } from "./UpdateCard";
import { useSettingsGrants } from "./use-settings-grants";

/** What the shell has to show and to set here as well, though no control of the page does. */
interface WithoutControl {
  /**
   * The page reads none of these by name. Those that are passed travel in the rest props to
   * `KeyboardCard`, which doesn't use them.
   */
  creditsRemaining?: number | null;
  appearance?: AppAppearance;
  onChangeAppearance?: (appearance: AppAppearance) => void;
  onToggleAccessibilityButton?: (on: boolean) => void;
  onToggleWriterInference?: (onDevice: boolean) => void;
  onChangeScanLimit?: (lines: number) => void;
  onChangeWriterSuggestions?: (patch: Partial<SharedConfig>) => void;
  onOpenFlorisSettings?: () => void;
  onOpenLogin?: () => void;
  onOpenStore?: () => void;
  onOpenDashboard?: () => void;
}

/** Every setting is the shell's: a control moves when its new value comes back with `config`. */
interface SettingsScreenProps extends KeyboardCardProps, AccountCardProps, WithoutControl {
  /**
   * Widens the four values of `KeyboardCardProps` to the whole config, since the page also needs
   * the device key and the chat capture.
   */
  config: SharedConfig;
  onBack: () => void;
  /** Whether the keyboard reads the visible chat when the user asks for suggestions. */
  onTogglePeek: (on: boolean) => void;
  /**
   * Runs when the page is pulled down.
   */
  onRefreshCredits: () => void;
  /**
   * Where "grant all" leads while the setup still has something to explain.
   */
  onResumeSetup: () => void;
}

/** How the keyboard feels and what it may do, and the ways out of the account. */
export function SettingsScreen({
  config,
  onBack,
  onTogglePeek,
  onRefreshCredits,
  onResumeSetup,
  onLogout,
  onDeleteAccount,
  ...keyboard
}: SettingsScreenProps) {
  // A hook, so it runs on every render, also when the permissions card isn't shown. It gets the
  // stored wish to read chats next to its own view of the phone, and can report through
  // `onTogglePeek` when the two part.
  const grants = useSettingsGrants({
    capturesChats: config.chat_capture_enabled,
    onTogglePeek,
    onResumeSetup,
  });
  // An account is known by its device key alone; no request is made to find out.
  const isSignedIn = config.auth_device_key !== "";
  // The permissions card waits for `isChecked`, so grants that haven't been looked up aren't shown
  // as missing. The update card is left out of Play Store builds.
  return (
    <GlowPage
      title="Settings"
      aside={<KeptPill isSignedIn={isSignedIn} />}
      subtitle={<Subtitle />}
      onBack={onBack}
    >
      <DsRefreshableScroll onRefresh={onRefreshCredits} contentContainerStyle={glowLook.page}>
        <KeyboardCard config={config} {...keyboard} />
        {grants.isChecked && <PermissionsCard grants={grants} />}
        {isSignedIn && <AccountCard onLogout={onLogout} onDeleteAccount={onDeleteAccount} />}
        {!isPlayStoreBuild() && <UpdateCard />}
        <FootNote
          text={
            isSignedIn
              ? "Your choices here are kept on this phone and with your account."
              : "Your choices here stay on this phone."
          }
        />
      </DsRefreshableScroll>
    </GlowPage>
  );
}

/**
 * The parts are nested in one `Text`, so they flow and wrap as a single line of words, cut after
 * two lines.
 */
const Subtitle = () => (
  <Text numberOfLines={2} style={styles.subtitle}>
    <Text style={styles.look}>look </Text>
    <Text style={styles.spark}>✦</Text> PREFERENCES & TACTILE
  </Text>
);

const KeptPill = ({ isSignedIn }: { isSignedIn: boolean }) => (
  <View style={styles.pill}>
    <Text style={glowText.caption}>{isSignedIn ? "in your account" : "on this phone"}</Text>
  </View>
);

/**
 * `look` sets its own size of 15 and spacing of 0 against the 11 and 0.5 around it. The automatic
 * start margin pushes the pill to the end of its row, in either reading direction.
 */
const styles = StyleSheet.create({
  subtitle: { ...glowText.caption, color: homeOnGlow.ink, fontSize: 11, letterSpacing: 0.5 },
  look: { ...italicFace(), fontSize: 15, letterSpacing: 0 },
  spark: { color: settingsLook.amber },
  pill: {
    marginStart: "auto",
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
});
