import { Fragment, type ReactNode, useState } from "react";
import { StatusBar, StyleSheet, useColorScheme } from "react-native";
import {
  initialWindowMetrics,
  SafeAreaProvider,
  SafeAreaView,
} from "react-native-safe-area-context";
import { useStore } from "../platform/store";
import { resolvedAppearance } from "../services/shared-store/appearance";
import { BriefNewsNote } from "../ui/BriefNewsNote";
import { ShellGlowHost } from "../ui/glow/HomeGlowFill";
import { DsThemeProvider } from "../ui/look/theme";
import { useSideBar } from "../ui/use-side-bar";
import { AccessibilityConsentHost } from "./AccessibilityConsent";
import { BeneathBars } from "./BeneathBars";
import { createShell } from "./create-shell";
import { LabPhoneMetrics } from "./lab/LabPhoneMetrics";
import { isUiLab } from "./lab/ui-lab";
import { ShellScreen } from "./ShellScreen";
import { ShellProvider } from "./shell";
import { UpdatePrompt } from "./update/UpdatePrompt";
import { usePendingDisclosure } from "./use-pending-disclosure";
import { useRunningShell } from "./use-running-shell";

export function App() {
  const [shell] = useState(createShell);
  const appearance = resolvedAppearance(useStore(shell.appearance), useColorScheme());
  useRunningShell(shell);
  usePendingDisclosure();
  const PhoneMetrics = isUiLab() ? LabPhoneMetrics : Fragment;

  return (
    <DsThemeProvider appearance={appearance}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <PhoneMetrics>
          <StatusBar barStyle={appearance === "dark" ? "light-content" : "dark-content"} />
          <ShellGlowHost>
            <BeneathBars />
            <BetweenBars>
              <ShellProvider value={shell}>
                <ShellScreen />
              </ShellProvider>
            </BetweenBars>
          </ShellGlowHost>
          <BriefNewsNote />
          <UpdatePrompt />
          <AccessibilityConsentHost />
        </PhoneMetrics>
      </SafeAreaProvider>
    </DsThemeProvider>
  );
}

/** By a margin: pages lie over each other, and a padding would hold back none of them. */
function BetweenBars({ children }: { children: ReactNode }) {
  // From right to left a safe area takes the phone's left for its right.
  const marginHorizontal = useSideBar();
  return (
    <SafeAreaView
      edges={["top", "bottom"]}
      mode="margin"
      style={[styles.safe, { marginHorizontal }]}
    >
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ safe: { flex: 1 } });
