import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { coveredPage } from "../platform/drawing/covered-page";
import { Hush } from "./Hush";

interface KeptPageProps {
  /** Another is seen in its place. */
  isHidden: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page that stays as it was left, and goes on, while another is seen: nobody reaches or hears it. */
export const KeptPage = ({ isHidden, style, children }: KeptPageProps) => (
  <View {...(isHidden && coveredPage)} style={[style, isHidden && coveredPage.style]}>
    <Hush isHidden={isHidden}>{children}</Hush>
  </View>
);
