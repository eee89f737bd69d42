import { type ComponentType, useState } from "react";
import type { Session } from "../../src/services/http/session";
import type { BrandTool } from "../../src/services/writing/suggest-client";
import { BrandToolScreen } from "../../src/writer/BrandToolScreen";
import { WriterChoiceScreen } from "../../src/writer/choice/WriterChoiceScreen";
import type { WriterViewProps } from "../../src/writer/tools/writer-view";
import { GrammarScreen, WriterToolScreen } from "../../src/writer/WriterToolScreen";
import type { BenchParts } from "./bench-part";

const leave = () => window.location.assign("bench.html");

const tool =
  (Tool: ComponentType<WriterViewProps>) =>
  ({ session }: { session: Session }) => <Tool {...session} onBack={leave} onOpenStore={leave} />;

const brand = (playbook: BrandTool) =>
  tool((props) => <BrandToolScreen {...props} tool={playbook} />);

const styles = (face: "rewrite" | "humanize") => () => {
  const [picked, setPicked] = useState("");
  return (
    <>
      <WriterChoiceScreen face={face} onBack={leave} onPick={setPicked} />
      <output>{picked}</output>
    </>
  );
};

export const writerToolParts: BenchParts = {
  "Fix alone": tool(GrammarScreen),
  "Detect as a chat": tool((props) => <WriterToolScreen {...props} mode="detect" />),
  "Styles to rewrite in": styles("rewrite"),
  "Styles to humanize in": styles("humanize"),
  "A brand's playbook": brand({ slug: "monsoon-roasters", label: "Monsoon Roasters" }),
  "A playbook without a name": brand({ slug: "tandem", label: "" }),
};
