import { useStore } from "../platform/store";
import { ScreenTransition } from "../ui/ScreenTransition";
import { openStyle } from "./choice/open-style";
import { WriterChoiceScreen } from "./choice/WriterChoiceScreen";
import { DetectView } from "./tools/DetectView";
import { GrammarFixView } from "./tools/GrammarFixView";
import { HumanizeView } from "./tools/HumanizeView";
import { RewriteView } from "./tools/RewriteView";
import { TranslateView } from "./tools/TranslateView";
import type { WriterViewProps } from "./tools/writer-view";
import { WriterToolScreen } from "./WriterToolScreen";
import type { WriterFace } from "./writer-face";

interface WriterFlowProps extends Omit<WriterViewProps, "tone" | "initialDraft"> {
  face: WriterFace;
  onOpenStore: () => void;
  draft?: string;
  /** The user's translate list as it is stored. */
  translateLanguages?: string;
}

/** Opens the writer's tools, each with the draft that it is to work on. */
export function WriterFlow({ face, draft, translateLanguages, ...props }: WriterFlowProps) {
  const view = { ...props, initialDraft: draft };
  switch (face) {
    case "grammar":
      return <GrammarFixView {...view} />;
    case "rewrite":
      return <RewriteView {...view} />;
    case "rephrase":
      return <Rephrase {...view} />;
    case "translate":
      return <TranslateView {...view} languages={translateLanguages} />;
    case "detect":
      return <DetectView {...view} />;
    case "humanize":
      return <HumanizeView {...view} />;
  }
}

/**
 * Asks for a style, then opens the tool; back leads the same way. What stands in the field goes along
 * from style to style; an empty one starts with the first draft again.
 */
function Rephrase(props: WriterViewProps) {
  const { styles, pick, leave } = openStyle(props, props.initialDraft);
  const { open } = useStore(styles);
  return (
    <ScreenTransition routeKey={open} direction={open ? "forward" : "back"} enter={false}>
      {open ? (
        <WriterToolScreen {...props} mode="rewrite" heading="rephrase" tone={open} onBack={leave} />
      ) : (
        <WriterChoiceScreen face="rephrase" onBack={props.onBack} onPick={pick} />
      )}
    </ScreenTransition>
  );
}
