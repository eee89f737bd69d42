import { createContext, type ReactNode, use } from "react";

/** Whether the user sees something else than this part of the app: it says nothing then, but goes on. */
export const IsHushed = createContext(false);

interface HushProps {
  isHidden: boolean;
  children: ReactNode;
}

/** Keeps what is drawn but not in sight from speaking to a screen reader. */
export function Hush({ isHidden, children }: HushProps) {
  const isWithin = use(IsHushed);
  return <IsHushed value={isWithin || isHidden}>{children}</IsHushed>;
}
