import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { GrowingField } from "../../ui/GrowingField";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { AnalysisLine } from "./analysis-lines";
import { type LineEdits, useLineText } from "./line-edits";
import { PartTools } from "./PartTools";
import { copiedPart } from "./use-copies";
import type { LineWrite } from "./use-line-writer";
import { type PanelActions, WritePanel } from "./WritePanel";
import { SECTION_WRITE_ACTIONS, type WriteAction } from "./write-actions";

export interface LineActions extends PanelActions {
  onSelect: (id: string) => void;
  onCopy: (part: string, text: string) => void;
  onWrite: (lineId: string, text: string, action: WriteAction) => void;
}

interface LineRowProps {
  line: AnalysisLine;
  edits: LineEdits;
  isSelected: boolean;
  /** What was copied last, if it belongs to this line. */
  copied: string;
  /** The writer's panel, if it is open here. */
  write: LineWrite | null;
  actions: LineActions;
}

/** One line: to read, edit, copy, pick and have rewritten. Typing draws only this one anew. */
export const LineRow = memo(function LineRow(props: LineRowProps) {
  const { line, edits, isSelected, copied, write, actions } = props;
  const { id, tone } = line;
  const text = useLineText(edits, line);
  const part = copiedPart(id, text);
  return (
    <View style={styles.row}>
      <View style={glowLook.wrap}>
        <Text style={styles.tone}>{tone}</Text>
        <PartTools
          name={tone}
          copyLabel={`Copy ${tone}: ${text}`}
          isSelected={isSelected}
          isCopied={copied === part}
          onSelect={() => actions.onSelect(id)}
          onCopy={() => actions.onCopy(part, text)}
        />
      </View>
      <View style={styles.field}>
        <GrowingField
          aria-label={`${tone} text`}
          value={text}
          ink={homeOnGlow.ink}
          textSize={READING}
          maxHeight={NEVER_SCROLLS}
          onChangeText={(words) => edits.type(line, words)}
        />
      </View>
      <View style={glowLook.wrap}>
        {SECTION_WRITE_ACTIONS.map((action) => {
          const isOpen = write?.action.id === action.id;
          return (
            <GlowButton
              key={action.id}
              label={action.label}
              aria-label={`${action.label}: ${tone}`}
              aria-selected={isOpen}
              aria-busy={isOpen && write.phase.name === "thinking"}
              tone={isOpen ? "bright" : "quiet"}
              pressScale={0.98}
              onPress={() => actions.onWrite(id, text, action)}
            />
          );
        })}
      </View>
      {write && <WritePanel write={write} copied={copied} actions={actions} />}
    </View>
  );
});

const READING = { fontSize: 17, lineHeight: 28 };
/** The page scrolls, not the line. */
const NEVER_SCROLLS = 100_000;

const styles = StyleSheet.create({
  row: { gap: 10 },
  tone: { ...glowText.caption, flexShrink: 1 },
  field: {
    flexDirection: "row",
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: homeOnGlow.line,
  },
});
