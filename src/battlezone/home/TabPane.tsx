import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { KeptPage } from "../../ui/KeptPage";
import { OnScreen } from "../../ui/on-screen";
import { useWasShown } from "../../ui/use-was-shown";

interface TabPaneProps {
  isShown: boolean;
  /** Nothing lies over the tabs. */
  isLive: boolean;
  children: ReactNode;
}

/**
 * The page of a tab. It is made when it first shows, and stays as it was left behind the others: an open
 * fight goes on there, without camera and sound.
 */
export function TabPane({ isShown, isLive, children }: TabPaneProps) {
  if (!useWasShown(isShown)) return null;
  return (
    <KeptPage isHidden={!isShown} style={StyleSheet.absoluteFill}>
      <OnScreen value={isLive && isShown}>{children}</OnScreen>
    </KeptPage>
  );
}
