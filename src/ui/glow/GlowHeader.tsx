import { type HeaderProps, HeaderRow } from "../HeaderRow";
import { homeOnGlow } from "./glow";

const inks = {
  title: homeOnGlow.ink,
  rule: homeOnGlow.muted,
  signature: homeOnGlow.ink,
  edge: homeOnGlow.chipLine,
};

interface GlowHeaderProps extends HeaderProps {
  onBack: () => void;
}

export const GlowHeader = (props: GlowHeaderProps) => <HeaderRow {...props} inks={inks} />;
