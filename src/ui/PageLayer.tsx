import { createContext, type ReactNode, use } from "react";
import { StyleSheet, View } from "react-native";
import { coveredPage } from "../platform/drawing/covered-page";
import { Hush } from "./Hush";

/** Whether the page around lies below another. It has no use for news until it shows again. */
export const IsCovered = createContext(false);

interface PageLayerProps {
  isCovered: boolean;
  children: ReactNode;
}

/** One of several pages over each other. Below another it keeps its fields and its place, and rests. */
export function PageLayer({ isCovered, children }: PageLayerProps) {
  const isBelow = use(IsCovered);
  return (
    <View
      {...(isCovered && coveredPage)}
      style={[StyleSheet.absoluteFill, isCovered && coveredPage.style]}
    >
      <IsCovered value={isBelow || isCovered}>
        <Hush isHidden={isCovered}>{children}</Hush>
      </IsCovered>
    </View>
  );
}
