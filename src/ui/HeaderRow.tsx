import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { isRightToLeft } from "../platform/drawing/layout-direction";
import { CalmButton } from "./CalmButton";
import { backChevronInk, backDisc, backDiscPressed } from "./look/back-disc";
import { disc } from "./look/disc";
import { useDsTheme } from "./look/theme";
import { signatureFace, typeface } from "./look/typefaces";
import { typography } from "./look/typography";
import { PageTitle } from "./PageTitle";
import { Text } from "./text";
import { restOfRow } from "./use-beginning";

export interface HeaderProps {
  title: string;
  onBack?: () => void;
  trailing?: ReactNode;
  /** A line in handwriting under the title. */
  signature?: string;
}

interface HeaderRowProps extends HeaderProps {
  /** Colours of the title, of the rule, of the signature and of the edge of the back button. */
  inks: { title: string; rule: string; signature: string; edge: string };
  style?: StyleProp<ViewStyle>;
}

/** The top of a page, which the kits draw in their own colours. */
export function HeaderRow({ title, onBack, trailing, signature, inks, style }: HeaderRowProps) {
  const signed = signature?.trim();
  return (
    <View style={[styles.row, signed ? styles.top : styles.middle, style]}>
      {onBack ? <BackButton edge={inks.edge} onPress={onBack} /> : <View style={styles.leading} />}
      <View style={styles.heading}>
        <PageTitle numberOfLines={2} style={[styles.title, { color: inks.title }]}>
          {title}
        </PageTitle>
        {signed ? (
          <>
            <View style={[styles.rule, { backgroundColor: inks.rule }]} />
            <Text numberOfLines={1} style={[styles.signature, { color: inks.signature }]}>
              {signed}
            </Text>
          </>
        ) : null}
      </View>
      {trailing}
    </View>
  );
}

interface BackButtonProps {
  label?: string;
  edge: string;
  pressScale?: number;
  disabled?: boolean;
  /** What a press started is still running. */
  "aria-busy"?: boolean;
  onPress: () => void;
}

export function BackButton({
  label = "Back",
  edge,
  pressScale,
  disabled,
  "aria-busy": isBusy,
  onPress,
}: BackButtonProps) {
  const { appearance } = useDsTheme();
  return (
    <CalmButton
      aria-label={label}
      aria-busy={isBusy}
      pressScale={pressScale}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.disc,
        disabled && styles.resting,
        {
          borderColor: edge,
          backgroundColor: pressed ? backDiscPressed(appearance) : backDisc(appearance),
        },
      ]}
    >
      <Text
        allowFontScaling={false}
        style={[
          styles.chevron,
          { color: backChevronInk(appearance) },
          isRightToLeft() && styles.mirrored,
        ]}
      >
        ‹
      </Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    // In large text what stands at the end goes below the title, which would break within a word.
    flexWrap: "wrap",
    justifyContent: "flex-end",
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 20,
    paddingTop: 12,
    paddingBottom: 8,
  },
  top: { alignItems: "flex-start" },
  middle: { alignItems: "center" },
  // Stands there without a back button too, so that titles line up from page to page.
  leading: { width: 48, height: 48 },
  disc: { ...disc(48), borderWidth: 1 },
  // The sign stands low in its line: raised by that much, it sits in the middle of the disc.
  chevron: {
    ...typeface("medium"),
    top: -3.5,
    fontSize: 28,
    lineHeight: 32,
    includeFontPadding: false,
  },
  resting: { opacity: 0.5 },
  mirrored: { transform: [{ scaleX: -1 }] },
  heading: { ...restOfRow, flexBasis: 140, gap: 8 },
  title: typography.headlineMedium,
  rule: { width: 32, height: 1 },
  signature: { ...signatureFace(), fontSize: 24, lineHeight: 29 },
});
