import type { Session } from "../services/http/session";
import type { BrandTool } from "../services/writing/suggest-client";
import { homeOnGlow } from "../ui/glow/glow";
import { WriterIcon } from "../ui/WriterIcon";
import { sentence } from "../words/sentence";
import { ExchangePage } from "./exchange/ExchangePage";
import { versionLabel } from "./exchange/result-label";
import { useExchange } from "./tools/use-exchange";

interface BrandToolScreenProps extends Session {
  tool: BrandTool;
  onBack: () => void;
  onOpenStore?: () => void;
}

/** Writes ready-to-send lines in a brand's voice. Another brand starts anew. */
export const BrandToolScreen = (props: BrandToolScreenProps) => (
  <BrandChat key={props.tool.slug} {...props} />
);

function BrandChat({ tool, onOpenStore, ...props }: BrandToolScreenProps) {
  const title = brandTitle(tool);
  const exchange = useExchange(
    {
      mode: "tool",
      playbook: tool.slug,
      act: `run ${title}`,
      acting: `using ${title}`,
      emptyNote: "Type what you need.",
    },
    props,
  );
  return (
    <ExchangePage
      title={title}
      signature={title}
      exchange={exchange}
      empty={{
        mark: <WriterIcon name="pencil" size={36} color={homeOnGlow.ink} />,
        title: `Ask ${title}.`,
        lede: "Type what you need. We send back ready-to-send lines from this brand playbook.",
      }}
      thinking="Thinking"
      results={exchange.results.map(({ text, tone }, position) => ({
        label: versionLabel(tone, position),
        text,
        isVerdict: false,
      }))}
      composer={{
        placeholder: "What do you need",
        hint: "Ready-to-send lines from this brand.",
        send: "Go",
      }}
      storeLabel="Open store"
      onOpenStore={onOpenStore}
    />
  );
}

/** A brand that writes itself with capitals keeps its own spelling. */
function brandTitle({ slug, label }: BrandTool): string {
  const name = (label || slug).trim();
  return (/\p{Lu}/u.test(name) ? name : sentence(name)) || "Brand";
}
