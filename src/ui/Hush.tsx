import { createContext, type ReactNode, use } from "react";
import { frontDialog } from "../platform/in-front";
import { useStore } from "../platform/store";
import { OnePage } from "./OnePage";

/** Whether the user sees something else than this part of the app: it says nothing then, but goes on. */
export const IsHushed = createContext(false);

/** The number of the dialog around; 0 on a page. */
export const OwnDialog = createContext(0);

/** Whether a dialog lies over this part of the app: what it has to say waits until that has closed. */
export function useIsBelow(): boolean {
  const own = use(OwnDialog);
  return useStore({ subscribe: frontDialog.subscribe, get: () => frontDialog.get() > own });
}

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
