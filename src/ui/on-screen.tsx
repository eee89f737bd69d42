import { createContext, type ReactNode, use } from "react";

const Sight = createContext(true);

interface OnScreenProps {
  value: boolean;
  children: ReactNode;
}

/** Each layer that hides another tells it. What lies in a hidden one is hidden too. */
export function OnScreen({ value, children }: OnScreenProps) {
  const isOnScreen = useOnScreen();
  return <Sight value={isOnScreen && value}>{children}</Sight>;
}

/**
 * Whether this part of the app is on screen: not below another page, behind another tab or a cover, nor in a
 * cover that is closing. Whatever uses the server, the camera, the microphone or the back button, or plays,
 * rests without it.
 */
export const useOnScreen = (): boolean => use(Sight);
