/*
 * Draws the button that sends a tool's draft, with its words taken from the tool and its state
 * from the exchange.
 */
import { GlowButton } from "../../ui/glow/GlowButton";
import type { Exchange } from "./use-exchange";
import type { WriterTool } from "./writer-tools";

interface SendButtonProps {
  tool: WriterTool;
  exchange: Exchange;
}

export function SendButton({ tool, exchange: { busy, send } }: SendButtonProps) {
  const { working, spoken, emoji, icon } = tool.send;
  // The emoji is added to the visible label only, and the aria-label goes without it.
  const label = busy ? working : tool.title;
  return (
    <GlowButton
      label={emoji ? `${label} ${emoji}` : label}
      aria-label={busy ? spoken : tool.title}
      tone="bright"
      iconAfter={icon}
      aria-busy={busy}
      disabled={busy}
      pressScale={tool.pressScale}
      onPress={send}
    />
  );
}
