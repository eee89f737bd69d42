import { StatusBar, StyleSheet, View } from "react-native";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { AccessibilityConsentHost } from "../services/AccessibilityConsent";
import { homeGlowStyle } from "../ui/glow";
import { DsThemeProvider } from "../ui/theme";
import { NotBuiltYet } from "./NotBuiltYet";
import { usePendingDisclosure } from "./use-pending-disclosure";

export function App() {
  usePendingDisclosure();

  return (
    <DsThemeProvider appearance="dark">
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <StatusBar barStyle="light-content" />
        <View style={[styles.window, homeGlowStyle]}>
          <NotBuiltYet name="Sign-in" />
        </View>
        <AccessibilityConsentHost />
      </SafeAreaProvider>
    </DsThemeProvider>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
