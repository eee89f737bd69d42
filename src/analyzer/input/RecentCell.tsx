/*
 * Draws one analysis as a card that can be pressed: its picture if it has one, its title and how
 * it stands. The card keeps no state; a press passes the analysis's id to onOpen, and the parent
 * answers by setting isOpen. The session is needed just for the picture.
 */
import { StyleSheet } from "react-native";
import type { Session } from "../../services/http/session";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import { AnalysisThumb } from "../AnalysisThumb";
import type { CreatorPackItem } from "../analyses-client";
import { statusLabel } from "../status-label";

interface RecentCellProps {
  session: Session;
  analysis: CreatorPackItem;
  isOpen: boolean;
  onOpen: (packId: string) => void;
}

/** One of the analyses that were made. */
export function RecentCell({ session, analysis, isOpen, onOpen }: RecentCellProps) {
  // Without a picture the title may take three lines instead of two, which uses some of the room
  // left free. A screen reader gets the status through aria-valuetext, since the label names the
  // title alone.
  const { id, title, status, url, has_thumb } = analysis;
  const lines = useLines();
  return (
    <CalmButton
      aria-label={`Open analysis ${title}`}
      aria-valuetext={statusLabel(status)}
      aria-selected={isOpen}
      pressScale={0.98}
      onPress={() => onOpen(id)}
      style={[styles.cell, isOpen && styles.open]}
    >
      {has_thumb && (
        <AnalysisThumb
          session={session}
          id={id}
          stamp={status}
          pageUrl={url}
          style={styles.picture}
        />
      )}
      <Text numberOfLines={lines(has_thumb ? 2 : 3)} style={glowText.label}>
        {title}
      </Text>
      <Text numberOfLines={1} style={[glowText.caption, status === "failed" && styles.failed]}>
        {statusLabel(status)}
      </Text>
    </CalmButton>
  );
}

/**
 * In React Native the colour of a single side wins over borderColor. Naming all four sides in open
 * therefore marks the whole edge, whichever way glowLook.card colours it, as long as open comes
 * after cell in the style array.
 */
const styles = StyleSheet.create({
  cell: { ...glowLook.card, minHeight: 88, padding: 10, borderRadius: 18, gap: 6 },
  open: {
    borderTopColor: homeOnGlow.ink,
    borderLeftColor: homeOnGlow.ink,
    borderRightColor: homeOnGlow.ink,
    borderBottomColor: homeOnGlow.ink,
  },
  picture: { width: "100%", height: 84, borderRadius: 10 },
  failed: { color: homeOnGlow.coral },
});
