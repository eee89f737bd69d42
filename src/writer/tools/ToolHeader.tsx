/*
 * Draws the header of a tool's page: title, signature, way back, a small badge and whatever the
 * caller adds at the end. The badge loses its word when the screen is too narrow for the size of
 * the user's letters, but keeps its dot and lock.
 */
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import type { WriterTool } from "./writer-tools";

/** Below it, in letters of the usual size, the badge would leave the title no room. */
const ROOMY_WIDTH = 340;
/** The same beside a button. */
const ROOMY_WITH_BUTTON = 380;

interface ToolHeaderProps {
  tool: WriterTool;
  onBack: () => void;
  /** The line under the title. */
  signature: ReactNode;
  children?: ReactNode;
}

export function ToolHeader({ tool, onBack, signature, children }: ToolHeaderProps) {
  const { badge } = tool;
  const { width, fontScale } = useWindowDimensions();
  // Dividing by fontScale measures the width in letters rather than points. A width of 390 at
  // scale 1.2 gives 325, which is under 340, so the word goes. At scale 1 a width of 360 has room
  // for it alone, but not beside a button, which asks for 380. The badge's aria-label still speaks
  // the word when it is not drawn.
  const hasRoom = width / fontScale >= (children ? ROOMY_WITH_BUTTON : ROOMY_WIDTH);
  return (
    <GlowHeader
      title={tool.title}
      subtitle={signature}
      backLabel="Go back"
      backPressScale={tool.pressScale}
      onBack={onBack}
    >
      <View accessible aria-label={badge.word} style={styles.badge}>
        <Dot color={badge.dot} />
        <LineIcon path={icons.lock} size={11} color={homeOnGlow.muted} />
        {hasRoom && (
          <Text style={[styles.badgeWord, badge.capitals && glowText.capitals]}>{badge.word}</Text>
        )}
      </View>
      {children}
    </GlowHeader>
  );
}

const styles = StyleSheet.create({
  badge: {
    ...glowLook.row,
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.plate,
  },
  badgeWord: { ...glowText.caption, fontSize: 10, lineHeight: 12 },
});
