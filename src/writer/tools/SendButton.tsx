import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { writerLook } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import type { Exchange } from "./use-exchange";
import type { WriterTool } from "./writer-tools";

interface SendButtonProps {
  tool: WriterTool;
  exchange: Exchange;
}

export function SendButton({ tool, exchange: { busy, send } }: SendButtonProps) {
  const { working, spoken, emoji, icon } = tool.send;
  return (
    <CalmButton
      aria-label={busy ? spoken : tool.title}
      aria-busy={busy}
      disabled={busy}
      pressScale={tool.pressScale}
      onPress={send}
      style={[writerLook.pill, writerLook.bright, busy && writerLook.dimmed]}
    >
      <Text style={[writerLook.label, writerLook.onBright]}>{busy ? working : tool.title}</Text>
      {emoji && <Text style={[writerLook.label, writerLook.onBright]}>{emoji}</Text>}
      {icon && <LineIcon path={icon} size={15} color={homeOnGlow.plate} />}
    </CalmButton>
  );
}
