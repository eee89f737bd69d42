/*
 * Draws a round button for the glow, holding either a line drawing or a finished mark. The type of
 * `icon` decides both the drawing and the colours: a string goes to `LineIcon` on the quiet disc,
 * and any other node is placed unchanged on the coral one. A string is therefore taken as path
 * data and not shown as words. The badge is hidden from screen readers, so what it tells reaches
 * them only through `label`.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import { homeLook, homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";

interface RoundButtonProps {
  label: string;
  /** The path of a `LineIcon`, or a mark in colours of its own on a disc that stands out. */
  icon: ReactNode;
  /** How many new things wait behind the button; the label says it too. */
  badge?: string;
  onPress: () => void;
}

export function RoundButton({ label, icon, badge = "", onPress }: RoundButtonProps) {
  const isQuiet = typeof icon === "string";
  return (
    <CalmButton
      aria-label={label}
      onPress={onPress}
      style={[styles.disc, isQuiet ? styles.quiet : styles.bright]}
    >
      {isQuiet ? <LineIcon path={icon} size={22} color={homeOnGlow.ink} /> : icon}
      {badge !== "" && (
        <View aria-hidden style={styles.badge}>
          <Text maxFontSizeMultiplier={1.2} style={styles.count}>
            {badge}
          </Text>
        </View>
      )}
    </CalmButton>
  );
}

/**
 * The badge is 20 high with a radius of 10, so a single digit sits in a circle, and a longer count
 * widens it to a pill.
 */
const styles = StyleSheet.create({
  disc: { ...disc(46), borderWidth: 1 },
  quiet: { borderColor: homeOnGlow.chipLine, backgroundColor: homeOnGlow.chip },
  bright: { borderColor: homeLook.coral, backgroundColor: homeLook.coral },
  badge: {
    position: "absolute",
    top: -5,
    end: -5,
    alignItems: "center",
    justifyContent: "center",
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: homeOnGlow.plate,
    backgroundColor: homeLook.coral,
  },
  count: { ...homeUiFace(), fontSize: 11, lineHeight: 14, color: homeOnGlow.plate },
});
