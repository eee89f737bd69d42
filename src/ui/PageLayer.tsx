import { createContext, type ReactNode, use } from "react";
import { StyleSheet } from "react-native";
import { KeptPage } from "./KeptPage";

/** Whether the page around rests below another: it loads and plays nothing until it shows again. */
export const IsCovered = createContext(false);

interface PageLayerProps {
  isCovered: boolean;
  children: ReactNode;
}

/** One of several pages over each other. Below another it keeps its fields and its place, and rests. */
export function PageLayer({ isCovered, children }: PageLayerProps) {
  const isBelow = use(IsCovered);
  return (
    <KeptPage isHidden={isCovered} style={StyleSheet.absoluteFill}>
      <IsCovered value={isBelow || isCovered}>{children}</IsCovered>
    </KeptPage>
  );
}
