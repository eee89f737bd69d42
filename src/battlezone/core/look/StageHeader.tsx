import type { ReactNode } from "react";
import { GlowHeader } from "../../../ui/glow/GlowHeader";

interface StageHeaderProps {
  title: string;
  /** Under the title: where the zone stands. */
  meta?: string;
  backLabel?: string;
  onBack: () => void;
  /** What stands at the end. */
  children?: ReactNode;
}

/** The top of a live zone's views. */
export const StageHeader = ({ meta, ...props }: StageHeaderProps) => (
  <GlowHeader {...props} subtitle={meta} />
);
