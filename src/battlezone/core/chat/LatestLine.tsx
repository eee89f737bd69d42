import { StyleSheet } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { onItsWayLook } from "../../../ui/thread/OnItsWay";
import type { ChatLine } from "../clients/chat-lines";
import { LineWords } from "./LineWords";

interface LatestLineProps {
  /** The oldest first. */
  lines: readonly ChatLine[];
  onOpen: () => void;
}

/** A chat in one row: what was said last. A press opens the rest. */
export function LatestLine({ lines, onOpen }: LatestLineProps) {
  const latest = lines.at(-1);
  return (
    <CalmButton
      aria-label={
        latest ? `Latest from ${latest.display_name}. ${latest.text}. Open chat.` : "Open chat"
      }
      pressScale={0.98}
      onPress={onOpen}
      style={[glowLook.pill, glowLook.chip, styles.row, latest && onItsWayLook(latest)]}
    >
      {latest ? <LineWords line={latest} /> : <Text style={glowText.label}>Chat</Text>}
    </CalmButton>
  );
}

const styles = StyleSheet.create({ row: { justifyContent: "flex-start" } });
