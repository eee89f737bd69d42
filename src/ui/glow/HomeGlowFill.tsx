import { createContext, type ReactNode, use } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { HOME_GLOW_CANVAS, homeGlowCompactStyle, homeGlowStyle } from "./glow";

const BeneathShellGlow = createContext(false);

/** Paints the one glow of the app behind everything in it. */
export function ShellGlowHost({ children }: { children: ReactNode }) {
  return (
    <View style={styles.host}>
      <HomeGlowFill force />
      <BeneathShellGlow value={true}>{children}</BeneathShellGlow>
    </View>
  );
}

interface HomeGlowFillProps {
  /** For a view that covers the app's glow with a canvas of its own. */
  force?: boolean;
  /** The glow of a small plate, as large as its parent. */
  compact?: boolean;
}

/** The glow behind a page, left out where the app's own shows through. */
export function HomeGlowFill({ force = false, compact = false }: HomeGlowFillProps) {
  const beneathShellGlow = use(BeneathShellGlow);
  if (compact) return <View style={styles.plateGlow} />;
  return beneathShellGlow && !force ? null : <WindowGlow />;
}

/** As large as the window, so that it stays in place while a keyboard makes its parent shorter. */
function WindowGlow() {
  const { width, height } = useWindowDimensions();
  return (
    <View
      // Painted once, not anew with every frame that moves above it.
      renderToHardwareTextureAndroid
      style={[styles.windowGlow, { width, height }]}
    />
  );
}

const styles = StyleSheet.create({
  host: { flex: 1, overflow: "hidden", backgroundColor: HOME_GLOW_CANVAS },
  windowGlow: { position: "absolute", top: 0, left: 0, pointerEvents: "none", ...homeGlowStyle },
  plateGlow: { ...StyleSheet.absoluteFill, pointerEvents: "none", ...homeGlowCompactStyle },
});
