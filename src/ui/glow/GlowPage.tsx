import type { ComponentProps, ReactNode } from "react";
import { GlowFrame } from "./GlowFrame";
import { GlowHeader } from "./GlowHeader";

interface GlowPageProps extends ComponentProps<typeof GlowHeader> {
  /** What stands at the end of the header. */
  trailing?: ReactNode;
  onBack: () => void;
}

/** A page of the app: its title, and below it what stays above the keyboard. */
export const GlowPage = ({ trailing, children, ...header }: GlowPageProps) => (
  <GlowFrame header={<GlowHeader {...header}>{trailing}</GlowHeader>} onBack={header.onBack}>
    {children}
  </GlowFrame>
);
