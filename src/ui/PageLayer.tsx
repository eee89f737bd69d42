import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { KeptPage } from "./KeptPage";
import { OnScreen } from "./on-screen";

interface PageLayerProps {
  isCovered: boolean;
  children: ReactNode;
}

/** One of several pages over each other. Below another it keeps its fields and its place, and rests. */
export const PageLayer = ({ isCovered, children }: PageLayerProps) => (
  <KeptPage isHidden={isCovered} style={StyleSheet.absoluteFill}>
    <OnScreen value={!isCovered}>{children}</OnScreen>
  </KeptPage>
);
