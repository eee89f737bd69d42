export interface SectionHeadProps {
  title: string;
  lede?: string;
  actionLabel?: string;
  onAction?: () => void;
  /** For a head inside a section that spans the screen. */
  inset?: boolean;
  /** A drawing as SVG text. */
  mark?: string;
}

/** Not built yet. */
export const SectionHead = (_: SectionHeadProps) => null;
