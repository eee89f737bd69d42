import type { ComponentProps, ReactNode } from "react";
import { GlowFrame } from "./GlowFrame";
import { GlowHeader } from "./GlowHeader";

interface GlowPageProps extends ComponentProps<typeof GlowHeader> {
  children: ReactNode;
}

/** A page of the app: its title, and below it what stays above the keyboard. */
export function GlowPage({ children, ...header }: GlowPageProps) {
  return (
    <GlowFrame header={<GlowHeader {...header} />} onBack={header.onBack}>
      {children}
    </GlowFrame>
  );
}
