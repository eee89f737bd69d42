import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import { DsBackground } from "../DsBackground";
import { useHardwareBack } from "../hardware-back";
import { useKeyboardLift } from "../keyboard-lift";
import { HomeGlowFill } from "./HomeGlowFill";

interface WriterPageProps {
  header: ReactNode;
  onBack: () => void;
  /** Names the link to the web fonts of a page with a look of its own. */
  fontLink?: string;
  children: ReactNode;
}

/** A page of the writer: what stands below the header stays above the keyboard. */
export function WriterPage({
  header,
  onBack,
  fontLink = "kiru-rewrite-type",
  children,
}: WriterPageProps) {
  useHardwareBack(onBack);
  useEffect(() => loadWebFonts(fontLink, ["Outfit:wght@400;500"]), [fontLink]);
  return (
    <DsBackground>
      <HomeGlowFill />
      {header}
      <View style={[styles.below, { paddingBottom: useKeyboardLift() }]}>{children}</View>
    </DsBackground>
  );
}

const styles = StyleSheet.create({ below: { flex: 1 } });
