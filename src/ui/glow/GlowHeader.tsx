import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { CalmButton } from "../CalmButton";
import { BackButton } from "../HeaderRow";
import { signatureFace } from "../look/typefaces";
import { PageTitle } from "../PageTitle";
import { Text } from "../text";
import { restOfRow } from "../use-beginning";
import { glowHalo, homeOnGlow } from "./glow";
import { glowLook, glowText } from "./glow-look";
import { LETTER, longestWord, titleLetters } from "./title-letters";

interface GlowHeaderProps {
  /** Of whom the page is about. */
  face?: ReactNode;
  title: string;
  /** A word behind the title, or below it where there is no room. */
  aside?: ReactNode;
  /** A small mark right behind the title's last word. */
  titleEnd?: ReactNode;
  /** A small line above the title. */
  kicker?: ReactNode;
  /** A few words in handwriting under the title. */
  signature?: string;
  /** Another line there: in small letters, or in as many looks as it has parts. */
  subtitle?: ReactNode;
  backLabel?: string;
  backPressScale?: number;
  /** Missing where the page lies below none. */
  onBack?: () => void;
  /** What a press on the title leads to, and what stands below it there. */
  details?: { label: string; about: string; onPress: () => void };
  /** What stands at the end. */
  children?: ReactNode;
}

/** The top of a page on the glow. */
export function GlowHeader({
  face,
  title,
  titleEnd,
  aside,
  kicker,
  signature,
  subtitle,
  backLabel,
  backPressScale,
  onBack,
  details,
  children,
}: GlowHeaderProps) {
  const { width, fontScale } = useWindowDimensions();
  const line = signature || subtitle;
  const letters = titleLetters(title);
  const room = width - 2 * MARGIN - (DISC + GAP);
  const usualSize = letters > MANY_LETTERS ? 20 : 24;
  // Large letters give way to a word that would break, down to the usual size.
  const fontSize = Math.max(
    usualSize / Math.max(1, fontScale),
    Math.min(usualSize, room / (longestWord(title) * LETTER * fontScale)),
  );
  const names = (
    <>
      {kicker}
      <View style={styles.title}>
        <PageTitle
          end={titleEnd}
          numberOfLines={2}
          style={[styles.words, { fontSize, lineHeight: fontSize + 4 }]}
        >
          {title}
        </PageTitle>
        {typeof aside === "string" ? <Text style={styles.aside}>{aside}</Text> : aside}
      </View>
      {line && (
        <View style={styles.subtitle}>
          {typeof line === "string" ? (
            <Text numberOfLines={2} style={signature ? styles.signature : styles.small}>
              {line}
            </Text>
          ) : (
            line
          )}
        </View>
      )}
    </>
  );
  const discs = [onBack, face, children].filter(Boolean).length;
  // Where a title hasn't the room for two lines, buttons at the end go below.
  const flexBasis = Math.min(
    letters * LETTER * fontSize * fontScale,
    // One button or face at the end stands beside any title.
    room - (discs - 1) * (DISC + GAP),
  );
  const namesStyle = [styles.names, { flexBasis }];
  return (
    <View style={styles.header}>
      {onBack && (
        <BackButton
          label={backLabel}
          edge={homeOnGlow.chipLine}
          pressScale={backPressScale}
          onPress={onBack}
        />
      )}
      {face && <View style={styles.face}>{face}</View>}
      <View style={styles.rest}>
        {details ? (
          <CalmButton
            aria-label={details.label}
            aria-valuetext={[title, details.about].filter(Boolean).join(", ")}
            onPress={details.onPress}
            style={namesStyle}
          >
            {names}
          </CalmButton>
        ) : (
          <View style={namesStyle}>{names}</View>
        )}
        {children && <View style={styles.end}>{children}</View>}
      </View>
    </View>
  );
}

/** Titles whose lines are longer stand in smaller letters. */
const MANY_LETTERS = 16;
const MARGIN = 16;
const { gap: GAP } = glowLook.row;
/** The back button's size: what stands beside it is in line with it. */
const DISC = 48;

const styles = StyleSheet.create({
  header: {
    ...glowLook.row,
    alignItems: "flex-start",
    paddingHorizontal: MARGIN,
    paddingVertical: 8,
  },
  // Wraps by itself, so that the back button keeps its corner.
  rest: { ...glowLook.wrap, flex: 1, alignItems: "flex-start", justifyContent: "flex-end" },
  face: { ...glowLook.row, minHeight: DISC },
  names: {
    ...restOfRow,
    justifyContent: "center",
    gap: 2,
    minHeight: DISC,
  },
  end: {
    ...glowLook.wrap,
    justifyContent: "flex-end",
    minHeight: DISC,
    maxWidth: "100%",
  },
  title: { ...glowLook.wrap, rowGap: 0 },
  words: { ...glowText.headline, flexShrink: 1 },
  aside: { ...glowText.caption, ...glowText.capitals, ...glowHalo, color: homeOnGlow.ink },
  small: { ...glowText.caption, flexShrink: 1 },
  signature: {
    ...signatureFace(),
    flexShrink: 1,
    color: homeOnGlow.ink,
    fontSize: 24,
    lineHeight: 26,
  },
  subtitle: {
    ...glowLook.wrap,
    columnGap: 4,
    rowGap: 0,
    alignSelf: "flex-start",
    maxWidth: "100%",
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: homeOnGlow.plate,
  },
});
