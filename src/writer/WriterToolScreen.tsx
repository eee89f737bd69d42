import { useState } from "react";
import type { Suggestion } from "../services/writing/suggest-client";
import { homeOnGlow } from "../ui/glow/glow";
import { WriterIcon } from "../ui/WriterIcon";
import { sentence } from "../words/sentence";
import { ExchangePage } from "./exchange/ExchangePage";
import { type ChatMode, WRITER_MODE_COPY, type WriterMode } from "./exchange/mode-copy";
import { numberedLabel, versionLabel } from "./exchange/result-label";
import { GrammarFixView } from "./tools/GrammarFixView";
import { HumanizeView } from "./tools/HumanizeView";
import { RewriteView } from "./tools/RewriteView";
import { TranslateView } from "./tools/TranslateView";
import { useExchange } from "./tools/use-exchange";
import type { WriterViewProps } from "./tools/writer-view";

interface WriterToolScreenProps extends WriterViewProps {
  mode: WriterMode;
  /** Takes the place of the tool's own title. */
  heading?: string;
}

/** A tool by its mode, as a page of its own where it has one, else as a chat. */
export function WriterToolScreen({ initialDraft, heading, ...props }: WriterToolScreenProps) {
  const { mode, ...view } = props;
  const tone = (props.tone ?? "").trim().toLowerCase();
  const route = `${mode}:${tone}`;
  const [opened, setOpened] = useState({ route, draft: initialDraft });
  if (opened.route !== route) setOpened({ route, draft: "" });

  if (mode === "grammar") return <GrammarFixView {...view} />;
  if (mode === "rewrite" && !heading) return <RewriteView {...view} />;
  if (mode === "translate") return <TranslateView {...view} />;
  if (mode === "humanize") return <HumanizeView {...view} />;
  return (
    <ToolChat
      // Another mode or tone starts anew, without the draft that came for the first.
      key={route}
      {...view}
      mode={mode}
      tone={tone}
      heading={heading}
      initialDraft={opened.draft}
    />
  );
}

interface ToolChatProps extends Omit<WriterToolScreenProps, "mode"> {
  mode: ChatMode;
  tone: string;
}

function ToolChat({ mode, tone, heading, ...props }: ToolChatProps) {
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
