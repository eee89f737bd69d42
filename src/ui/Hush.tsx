import { createContext, type ReactNode, use } from "react";
import { OnePage } from "./OnePage";

/** Whether the user sees something else than this part of the app: it says nothing then, but goes on. */
export const IsHushed = createContext(false);

interface HushProps {
  isHidden: boolean;
  children: ReactNode;
}

/** Keeps what is drawn but not in sight from speaking to a screen reader. */
export function Hush({ isHidden, children }: HushProps) {
  const isHushed = use(IsHushed) || isHidden;
  return (
    <IsHushed value={isHushed}>
      <OnePage page={isHushed}>{children}</OnePage>
    </IsHushed>
  );
}
