import type { ComponentProps } from "react";
import { Text } from "./text";
import { usePageAnnounced } from "./use-announced";

interface PageTitleProps extends Omit<ComponentProps<typeof Text>, "role" | "children"> {
  children: string;
}

/** The heading that names a page: a screen reader says it whenever the page shows. Each page has one. */
export function PageTitle({ children, ...text }: PageTitleProps) {
  usePageAnnounced(children);
  return (
    <Text role="heading" {...text}>
      {children}
    </Text>
  );
}
