import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../ui/glow/GlowButton";
import { HomeGlowFill } from "../ui/glow/HomeGlowFill";
import { KeyboardScrollView } from "../ui/keyboard/KeyboardScrollView";
import { geometry } from "../ui/look/metrics";
import { DONT_ASK_AGAIN_LABEL } from "./startup-prompts";

interface SetupPageProps {
  skipLabel: string;
  /** Without it nothing leads past the page from its top. */
  onSkip?: () => void;
  /** The page's main button. */
  action: ReactNode;
  onDontAskAgain?: () => void;
  children: ReactNode;
}

/** The frame of a setup page: the way past it above its content, the way on below. */
export function SetupPage({ skipLabel, onSkip, action, onDontAskAgain, children }: SetupPageProps) {
  return (
    <View style={styles.page}>
      <HomeGlowFill />
      <View style={styles.bar}>
        {onSkip && <GlowButton large tone="plain" label={skipLabel} onPress={onSkip} />}
      </View>
      <KeyboardScrollView contentContainerStyle={styles.body}>{children}</KeyboardScrollView>
      <View style={styles.footer}>
        {action}
        {onDontAskAgain && (
          <GlowButton large tone="plain" label={DONT_ASK_AGAIN_LABEL} onPress={onDontAskAgain} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    flexDirection: "row",
    justifyContent: "flex-end",
    // As high as its button, so that pages without one begin at the same place.
    minHeight: 52,
    paddingHorizontal: 8,
  },
  body: { gap: 16, paddingHorizontal: geometry.screenPadding, paddingBottom: 24 },
  footer: { gap: 4, paddingHorizontal: geometry.screenPadding, paddingTop: 12, paddingBottom: 8 },
});
