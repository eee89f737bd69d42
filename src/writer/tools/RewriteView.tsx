/*
 * Builds the rewriting page from ToolFrame, with the tones as titled chips and RewriteCard for the
 * outcome. A single useTonedExchange call supplies the tone and the exchange, and the dock in the
 * frame and the card both work on that one exchange.
 */
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { RewriteCard } from "./RewriteCard";
import { TitledChips } from "./TitledChips";
import { ToolFrame } from "./ToolFrame";
import { REWRITE_TONES } from "./tone-choices";
import { useTonedExchange } from "./use-exchange";
import { REWRITE } from "./writer-tools";
import type { WriterViewProps } from "./writer-view";

export function RewriteView(props: WriterViewProps) {
  // The hook and the chips take the same REWRITE_TONES, which keeps the tone in use among those on
  // offer.
  const { tone, pickTone, exchange } = useTonedExchange(REWRITE, REWRITE_TONES, props);
  return (
    <ToolFrame
      tool={REWRITE}
      exchange={exchange}
      onOpenStore={props.onOpenStore}
      signature={
        <>
          <Dot size={5} color={homeOnGlow.muted} />
          <Text style={glowText.lede}>punchier</Text>
        </>
      }
      mark={<IconButton label="Filter parameters" icon={icons.sliders} />}
      choices={
        <TitledChips
          title="QUICK INTENTIONS"
          choices={REWRITE_TONES}
          chosen={tone}
          onChoose={pickTone}
          wraps
        />
      }
    >
      <RewriteCard exchange={exchange} />
    </ToolFrame>
  );
}
