import { StyleSheet, View } from "react-native";
import { SvgXml } from "react-native-svg";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { PAGE_MARGIN } from "./page-margin";

export interface SectionHeadProps {
  title: string;
  lede?: string;
  actionLabel?: string;
  onAction?: () => void;
  /** For a head inside a section that spans the screen. */
  inset?: boolean;
  /** A drawing as SVG text. */
  mark?: string;
}

/** What a section of home is called. It begins with the page's content and ends with the screen. */
export function SectionHead(props: SectionHeadProps) {
  const { title, lede, actionLabel, onAction, inset = false, mark } = props;
  return (
    <View style={[styles.band, inset ? styles.inset : styles.plain]}>
      {mark && (
        <View aria-hidden>
          <SvgXml xml={mark} width={24} height={24} />
        </View>
      )}
      <View style={styles.words}>
        <Text role="heading" style={glowText.title}>
          {title}
        </Text>
        {lede && <Text style={styles.lede}>{lede}</Text>}
      </View>
      {actionLabel && onAction && (
        <CalmButton aria-label={`${actionLabel} ${title}`} onPress={onAction} style={styles.action}>
          <Text style={styles.actionLabel}>{actionLabel}</Text>
        </CalmButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    ...glowLook.row,
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderStartWidth: 2,
    borderColor: "rgba(247, 242, 234, 0.72)",
    // Dark enough for words over the bright middle of the glow.
    backgroundColor: "rgba(28, 22, 38, 0.86)",
  },
  inset: { marginStart: PAGE_MARGIN },
  plain: { marginEnd: -PAGE_MARGIN },
  words: { flex: 1 },
  lede: { ...glowText.lede, fontSize: 14, lineHeight: 19, color: homeOnGlow.ink },
  action: { alignItems: "center", justifyContent: "center", minWidth: 48, minHeight: 48 },
  actionLabel: { ...glowText.label, color: homeLook.coral },
});
