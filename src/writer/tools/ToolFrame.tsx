import type { ReactNode } from "react";
import { WriterPage } from "../../ui/glow/GlowPage";
import { writerLook } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { ExchangeScroll } from "./ExchangeScroll";
import { MessageLine, StoreButton } from "./messages";
import { ToolDock } from "./ToolDock";
import { ToolHeader } from "./ToolHeader";
import type { Exchange } from "./use-exchange";
import type { WriterTool } from "./writer-tools";

interface ToolFrameProps {
  tool: WriterTool;
  exchange: Exchange;
  onBack: () => void;
  onOpenStore?: () => void;
  /** The line under the title, and what stands at the end of the header. */
  signature: ReactNode;
  headerEnd?: ReactNode;
  /** Above the headline. */
  mark?: ReactNode;
  beforeField?: ReactNode;
  afterField?: ReactNode;
  /** The choice of a tone, and the card with what came back. */
  children: ReactNode;
}

/** What the pages of all writer's tools have in common. */
export function ToolFrame({ tool, exchange, onBack, onOpenStore, ...parts }: ToolFrameProps) {
  return (
    <WriterPage
      fontLink={tool.fontLink}
      onBack={onBack}
      header={
        <ToolHeader tool={tool} onBack={onBack} signature={parts.signature}>
          {parts.headerEnd}
        </ToolHeader>
      }
    >
      <ExchangeScroll exchange={exchange}>
        {parts.mark}
        <Text style={writerLook.headline}>Drop a line.</Text>
        <Text style={writerLook.lede}>{tool.lede}</Text>
        {parts.children}
        <MessageLine>{exchange.error}</MessageLine>
        <MessageLine>{exchange.note}</MessageLine>
        {exchange.outOfCredits && onOpenStore && (
          <StoreButton label="Get credits" onPress={onOpenStore} />
        )}
      </ExchangeScroll>
      <ToolDock
        tool={tool}
        exchange={exchange}
        beforeField={parts.beforeField}
        afterField={parts.afterField}
      />
    </WriterPage>
  );
}
