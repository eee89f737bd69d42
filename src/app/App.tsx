import { StatusBar, StyleSheet, View } from "react-native";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { homeGlowStyle } from "../ui/glow";
import { DsThemeProvider } from "../ui/theme";
import { NotBuiltYet } from "./NotBuiltYet";

export function App() {
  return (
    <DsThemeProvider appearance="dark">
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <StatusBar barStyle="light-content" />
        <View style={[styles.window, homeGlowStyle]}>
          <NotBuiltYet name="Sign-in" />
        </View>
      </SafeAreaProvider>
    </DsThemeProvider>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
