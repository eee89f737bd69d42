import { useState } from "react";
import type { Suggestion } from "../services/writing/suggest-client";
import { homeOnGlow } from "../ui/glow/glow";
import { WriterIcon } from "../ui/WriterIcon";
import { sentence } from "../words/sentence";
import { ExchangePage } from "./exchange/ExchangePage";
import { type ChatMode, WRITER_MODE_COPY } from "./exchange/mode-copy";
import { numberedLabel, versionLabel } from "./exchange/result-label";
import { GrammarFixView } from "./tools/GrammarFixView";
import { useExchange } from "./tools/use-exchange";
import type { WriterViewProps } from "./tools/writer-view";

interface WriterToolScreenProps extends WriterViewProps {
  mode: ChatMode;
  /** Takes the place of the tool's own title. */
  heading?: string;
}

/** A tool as a chat. Another mode or tone starts anew, without the draft that came for the first. */
export function WriterToolScreen({ initialDraft, ...props }: WriterToolScreenProps) {
  const tone = (props.tone ?? "").trim().toLowerCase();
  const route = `${props.mode}:${tone}`;
  const [opened, setOpened] = useState({ route, draft: initialDraft });
  if (opened.route !== route) setOpened({ route, draft: "" });
  return <ToolChat key={route} {...props} tone={tone} initialDraft={opened.draft} />;
}

function ToolChat({ mode, tone = "", heading, ...props }: WriterToolScreenProps) {
  const copy = WRITER_MODE_COPY[mode];
  const title = sentence(heading ?? "") || copy.title;
  const deed = { act: copy.errorVerb, acting: copy.errorVerb, emptyNote: "Type a draft." };
  const exchange = useExchange({ mode, style: tone, ...deed }, { ...props, tone });
  const { results, reminder } = exchange;

  const labelOf = (result: Suggestion, position: number) =>
    tone ? numberedLabel(position, tone) : versionLabel(result.tone, position, copy.versions);
  const isTold = results.some((result) => isVerdict(result) && result.text === reminder);
  return (
    <ExchangePage
      title={title}
      signature={title.toLowerCase() === "rephrase" ? "again" : copy.signature}
      exchange={exchange}
      empty={{
        mark: <WriterIcon name={mode} size={36} color={homeOnGlow.ink} />,
        title: copy.emptyTitle,
        lede: tone
          ? `Send a draft. Three ${tone} versions come back. Tap one to copy.`
          : copy.emptyLede,
      }}
      heading="Draft"
      thinking={copy.thinking}
      verdict={mode === "detect" && !isTold ? reminder : ""}
      results={results.map((result, position) => ({
        label: labelOf(result, position),
        text: result.text,
        isVerdict: isVerdict(result),
      }))}
      composer={{ placeholder: copy.placeholder, hint: copy.footer, send: copy.send }}
      storeLabel="Get credits"
      onOpenStore={props.onOpenStore}
    />
  );
}

const isVerdict = ({ tone }: Suggestion) => tone === "verdict";

/** The fix tool alone, on the line to try it with. */
export const GrammarScreen = (props: Omit<WriterViewProps, "initialDraft">) => (
  <GrammarFixView {...props} />
);
