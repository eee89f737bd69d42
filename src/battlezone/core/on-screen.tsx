import { type ReactNode, use } from "react";
import { IsCovered } from "../../ui/PageLayer";

interface OnScreenProps {
  value: boolean;
  children: ReactNode;
}

/**
 * Tells a part of Vazuva Vive whether it is on screen: not behind another page, another tab or a cover, nor
 * in a cover that is closing. Whatever uses the camera, the microphone, the server or the back button rests
 * without it. Each layer that hides another tells it.
 */
export function OnScreen({ value, children }: OnScreenProps) {
  const isBelow = use(IsCovered);
  return <IsCovered value={isBelow || !value}>{children}</IsCovered>;
}

export const useOnScreen = (): boolean => !use(IsCovered);
