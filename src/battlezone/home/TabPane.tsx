import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { coveredPage } from "../../platform/drawing/covered-page";
import { Hush } from "../../ui/Hush";
import { OnScreen } from "../core/on-screen";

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
  const [isMade, setMade] = useState(isShown);
  if (isShown && !isMade) setMade(true);
  if (!isMade) return null;
  return (
    <View
      {...(!isShown && coveredPage)}
      style={[StyleSheet.absoluteFill, !isShown && coveredPage.style]}
    >
      <OnScreen value={isLive && isShown}>
        <Hush isHidden={!isShown}>{children}</Hush>
      </OnScreen>
    </View>
  );
}
