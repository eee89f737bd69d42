import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useWriterFonts } from "../writer-fonts";
import { ExchangeScroll } from "./ExchangeScroll";
import { MessageLine } from "./MessageLine";
import { ToolDock } from "./ToolDock";
import { ToolHeader } from "./ToolHeader";
import type { Exchange } from "./use-exchange";
import type { WriterTool } from "./writer-tools";

interface ToolFrameProps {
  tool: WriterTool;
  exchange: Exchange;
  onOpenStore?: () => void;
  /** The line under the title, and what stands at the end of the header. */
  signature: ReactNode;
  headerEnd?: ReactNode;
  /** Above the headline. */
  mark?: ReactNode;
  /** How the tool is to work. */
  choices: ReactNode;
  beforeField?: ReactNode;
  afterField?: ReactNode;
  /** The card with what came back. */
  children: ReactNode;
}

/** What the pages of all writer's tools have in common. */
export function ToolFrame({ tool, exchange, onOpenStore, ...parts }: ToolFrameProps) {
  useWriterFonts(tool.fontLink);
  return (
    <GlowFrame
      onBack={exchange.leave}
      header={
        <ToolHeader tool={tool} onBack={exchange.leave} signature={parts.signature}>
          {parts.headerEnd}
        </ToolHeader>
      }
    >
      <ExchangeScroll exchange={exchange}>
        <View style={styles.greeting}>
          {parts.mark}
          <Text style={glowText.headline}>Drop a line.</Text>
          <Text style={glowText.lede}>{tool.lede}</Text>
          {parts.choices}
        </View>
        {parts.children}
        <MessageLine>{exchange.error}</MessageLine>
        <MessageLine>{exchange.note}</MessageLine>
        {exchange.outOfCredits && onOpenStore && (
          <GlowButton large tone="bright" label="Get credits" onPress={onOpenStore} />
        )}
      </ExchangeScroll>
      <ToolDock
        tool={tool}
        exchange={exchange}
        beforeField={parts.beforeField}
        afterField={parts.afterField}
      />
    </GlowFrame>
  );
}

// Choices that scroll sideways do so from edge to edge of the card.
const styles = StyleSheet.create({ greeting: { ...glowLook.card, overflow: "hidden" } });
