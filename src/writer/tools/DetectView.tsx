/*
 * Puts together the screen for auditing a draft. `useExchange` holds the request and its results,
 * and the same exchange goes to both the frame and the card, so the two can't disagree about what
 * was sent or came back. The scan choice is local state that reaches only the chips and the card;
 * picking another neither sends a request nor alters one.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { AuditCard } from "./AuditCard";
import { TitledChips } from "./TitledChips";
import { ToolFrame } from "./ToolFrame";
import { useExchange } from "./use-exchange";
import { DETECT } from "./writer-tools";
import type { WriterViewProps } from "./writer-view";

/** Only the card's words follow this choice: the server always looks the whole draft over. */
const DETECT_SCANS = [
  { id: "fast", label: "Fast scan", emoji: "⚡" },
  { id: "robot", label: "Robot score", emoji: "🤖" },
  { id: "human", label: "Sound human", emoji: "🧊" },
  { id: "fluff", label: "Fluff detector", emoji: "✨" },
];

/**
 * Takes no `tone`, as nothing here offers one; the chips choose a scan instead.
 */
export function DetectView(props: Omit<WriterViewProps, "tone">) {
  // Of the four ids only "robot" is told apart, as `wantsScore`; the card is the same for the
  // other three.
  const [scan, setScan] = useState("fast");
  const exchange = useExchange(DETECT, props);
  return (
    <ToolFrame
      tool={DETECT}
      exchange={exchange}
      onOpenStore={props.onOpenStore}
      signature={
        <>
          <Text style={styles.accent}>• anti-AI</Text>
          <Text numberOfLines={1} style={styles.signature}>
            authenticity audit
          </Text>
        </>
      }
      headerEnd={<IconButton label="Tuning controls" icon={icons.sliders} />}
      beforeField={<LineIcon path={icons.pencil} size={18} color={homeOnGlow.muted} />}
      afterField={<IconButton label="Voice input" icon={icons.microphone} />}
      choices={
        <TitledChips title="SCAN DEPTH" choices={DETECT_SCANS} chosen={scan} onChoose={setScan} />
      }
    >
      <AuditCard exchange={exchange} wantsScore={scan === "robot"} />
    </ToolFrame>
  );
}

const styles = StyleSheet.create({
  accent: { ...glowText.caption, fontSize: 10, color: DETECT.accent },
  signature: { ...glowText.caption, fontSize: 10, flexShrink: 1 },
});
