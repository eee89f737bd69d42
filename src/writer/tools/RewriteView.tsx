import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { RewriteCard } from "./RewriteCard";
import { TitledChips } from "./TitledChips";
import { ToolFrame } from "./ToolFrame";
import { openingTone, REWRITE_TONES } from "./tone-choices";
import { useExchange, usePickedTone } from "./use-exchange";
import { REWRITE } from "./writer-tools";
import type { WriterViewProps } from "./writer-view";

export function RewriteView(props: WriterViewProps) {
  const [picked, pickTone] = usePickedTone(REWRITE, props);
  const tone = openingTone(REWRITE_TONES, picked || props.tone);
  const exchange = useExchange(REWRITE, { ...props, tone });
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
