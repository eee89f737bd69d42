import type { ComponentProps } from "react";
import { Text } from "./text";
import { useAnnounced } from "./use-announced";

interface NewsTextProps extends Omit<ComponentProps<typeof Text>, "role" | "children"> {
  /** An alert is heard at once, a status when nothing else is being said. */
  role: "alert" | "status";
  /** Without words there is no line. */
  children: string;
}

/** A line that a screen reader speaks when it shows, and when it says something else. */
export function NewsText({ children, ...text }: NewsTextProps) {
  useAnnounced(children);
  return children ? <Text {...text}>{children}</Text> : null;
}
