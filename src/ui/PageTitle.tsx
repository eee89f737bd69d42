import type { ComponentProps, ReactNode } from "react";
import { Text } from "./text";
import { usePageAnnounced } from "./use-announced";

interface PageTitleProps extends Omit<ComponentProps<typeof Text>, "role" | "children"> {
  children: string;
  /** A small mark behind the last word, on the same line. */
  end?: ReactNode;
}

/** The heading that names a page: a screen reader says it whenever the page shows. Each page has one. */
export function PageTitle({ children, end, ...text }: PageTitleProps) {
  usePageAnnounced(children);
  return (
    <Text role="heading" {...text}>
      {children}
      {end && "\u00A0"}
      {end}
    </Text>
  );
}
