import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { useAnnounced } from "../../ui/use-announced";
import { detailIcons } from "./detail-icons";
import { DETAIL_MINT, detailLook, markInk } from "./detail-look";

interface SectionCardProps {
  heading: string;
  icon?: string;
  /** What stands at the end of the heading. */
  side: ReactNode;
  children: ReactNode;
}

export const SectionCard = ({ heading, icon, side, children }: SectionCardProps) => (
  <View style={glowLook.card}>
    <View style={styles.top}>
      <View style={styles.heading}>
        {icon && <LineIcon path={icon} size={18} color={markInk(icon)} />}
        <Text role="heading" style={styles.headingText}>
          {heading}
        </Text>
      </View>
      {side}
    </View>
    {children}
  </View>
);

interface SectionCopyProps {
  /** The section was copied just now. */
  copied: boolean;
  meta?: string;
  /** What a screen reader calls the button. */
  label?: string;
  onCopy?: () => void;
}

/** What a section says of its content, and the way to take that along. */
export function SectionCopy({ copied, meta, label, onCopy }: SectionCopyProps) {
  useAnnounced(copied ? "Copied" : "");
  return (
    <View style={styles.side}>
      {/* There before it speaks, or screen readers miss its first word. */}
      <View aria-live="polite">{copied && <Text style={styles.copied}>Copied</Text>}</View>
      {!copied && meta && <Text style={glowText.caption}>{meta}</Text>}
      {onCopy && (
        <CalmButton aria-label={label} hitSlop={8} onPress={onCopy} style={styles.copy}>
          <LineIcon path={detailIcons.copy} size={15} color={homeOnGlow.ink} />
          <Text style={styles.copyText}>Copy</Text>
        </CalmButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  top: { ...glowLook.wrap, justifyContent: "space-between" },
  heading: { ...glowLook.row, flexShrink: 1 },
  headingText: { ...glowText.label, flexShrink: 1, fontSize: 15, color: homeOnGlow.muted },
  side: { ...glowLook.row, flexShrink: 1, marginStart: "auto" },
  copied: {
    ...glowText.caption,
    overflow: "hidden",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    color: homeOnGlow.ink,
    backgroundColor: DETAIL_MINT,
  },
  copy: { ...detailLook.chip, gap: 5, minHeight: 30, paddingHorizontal: 10 },
  copyText: { ...glowText.caption, ...glowText.capitals, color: homeOnGlow.ink },
});
