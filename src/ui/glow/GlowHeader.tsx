import { HeaderRow } from "../HeaderRow";
import { homeOnGlow } from "./glow";

const inks = {
  title: homeOnGlow.ink,
  rule: homeOnGlow.muted,
  signature: homeOnGlow.muted,
  edge: homeOnGlow.chipLine,
};

interface WriterHeaderProps {
  title: string;
  signature: string;
  onBack: () => void;
}

/** The top of the writer's plainer pages. */
export const WriterHeader = (props: WriterHeaderProps) => <HeaderRow {...props} inks={inks} />;
