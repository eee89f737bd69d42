/*
 * Draws the draft field, the send button and a footer line at the bottom of a tool's page. The
 * text lives in the exchange: typing goes out through typeDraft and comes back as the field's
 * value, and both the return key and the button call the exchange's send. Only the focus is kept
 * here, to colour the border.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { GrowingField } from "../../ui/GrowingField";
import { Dock } from "../../ui/glow/Dock";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { homeSoftShadow } from "../../ui/look/shadows";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { SendButton } from "./SendButton";
import type { Exchange } from "./use-exchange";
import type { WriterTool } from "./writer-tools";

interface ToolDockProps {
  tool: WriterTool;
  exchange: Exchange;
  beforeField?: ReactNode;
  afterField?: ReactNode;
}

/** The field at the foot of a tool's page, with the button that sends. */
export function ToolDock({ tool, exchange, beforeField, afterField }: ToolDockProps) {
  const [isFocused, setFocused] = useState(false);
  const field = useBeginning(110);
  // Made once and placed by sendsBeside: inside the pill when it is false, next to it when it is
  // true. The two conditions are opposites, so exactly one of the places is filled.
  const send = <SendButton tool={tool} exchange={exchange} />;
  return (
    <Dock space={28} style={styles.dock}>
      <View style={styles.line}>
        <View
          style={[styles.pill, { borderColor: isFocused ? tool.edge.focused : tool.edge.rest }]}
        >
          {beforeField}
          <View style={[styles.field, field]}>
            {/* Its lines are those of a draft that was pasted, or came from elsewhere. */}
            <GrowingField
              aria-label={`${tool.title} draft`}
              placeholder={tool.placeholder}
              ink={homeOnGlow.ink}
              submitBehavior="submit"
              returnKeyType="send"
              maxLength={4000}
              editable={!exchange.busy}
              value={exchange.draft}
              onChangeText={exchange.typeDraft}
              onSubmitEditing={exchange.send}
              onFocus={() => setFocused(true)}
              onBlur={() => setFocused(false)}
            />
          </View>
          {afterField}
          {!tool.sendsBeside && send}
        </View>
        {tool.sendsBeside && send}
      </View>
      <View style={styles.footer}>
        <LineIcon path={tool.footerIcon} size={12} color={homeOnGlow.muted} />
        <Text style={styles.promise}>{tool.footer}</Text>
      </View>
    </Dock>
  );
}

/**
 * The pill's minHeight of 56 is twice its radius of 28, which makes the ends half circles while
 * the draft is one line high; a taller pill keeps the same corners. Its children may wrap, and
 * flex-end then puts what wrapped at the right. The backgroundColor follows the spreads so that it
 * wins over any they bring.
 */
const styles = StyleSheet.create({
  dock: { gap: 10, paddingHorizontal: 16 },
  line: glowLook.row,
  field: { flexDirection: "row" },
  pill: {
    ...glowLook.pill,
    ...homeSoftShadow,
    flex: 1,
    flexWrap: "wrap",
    justifyContent: "flex-end",
    minHeight: 56,
    borderRadius: 28,
    paddingVertical: 5,
    paddingHorizontal: 6,
    gap: 4,
    backgroundColor: homeOnGlow.plate,
  },
  footer: { ...glowLook.row, ...glowLook.tag, alignSelf: "center", gap: 6 },
  promise: { color: homeOnGlow.muted, fontSize: 10, lineHeight: 14, flexShrink: 1 },
});
