import { type ReactNode, useEffect } from "react";
import { StyleSheet } from "react-native";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";

interface CuratorixHeaderProps {
  title: string;
  /** What is done with finds here. */
  word: "kept" | "pick";
  line: string;
  onBack: () => void;
  /** What stands at the end. */
  children?: ReactNode;
}

/** The top of the pages that lead to everything kept. */
export function CuratorixHeader({ title, word, line, onBack, children }: CuratorixHeaderProps) {
  useEffect(() => loadWebFonts("kiru-curatorix-type", FONTS), []);
  return (
    <GlowHeader
      title={title}
      subtitle={
        <>
          <Text style={styles.word}>{word}</Text>
          <Text style={styles.line}>{`• ${line}`}</Text>
        </>
      }
      backPressScale={0.95}
      onBack={onBack}
    >
      {children}
    </GlowHeader>
  );
}

const FONTS = ["Newsreader:ital,wght@1,400;1,500", "Plus Jakarta Sans:wght@400..800"];

const styles = StyleSheet.create({
  word: { ...italicFace(), fontSize: 15, lineHeight: 20, color: homeOnGlow.ink },
  line: { ...glowText.caption, flexShrink: 1, color: "#F59E0B" },
});
