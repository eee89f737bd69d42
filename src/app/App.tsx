import { StatusBar } from "react-native";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { AccessibilityConsentHost } from "../services/AccessibilityConsent";
import { ShellGlowHost } from "../ui/HomeGlowFill";
import { DsThemeProvider } from "../ui/theme";
import { NotBuiltYet } from "./NotBuiltYet";
import { usePendingDisclosure } from "./use-pending-disclosure";

export function App() {
  usePendingDisclosure();

  return (
    <DsThemeProvider appearance="dark">
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <StatusBar barStyle="light-content" />
        <ShellGlowHost>
          <NotBuiltYet name="Sign-in" />
        </ShellGlowHost>
        <AccessibilityConsentHost />
      </SafeAreaProvider>
    </DsThemeProvider>
  );
}
