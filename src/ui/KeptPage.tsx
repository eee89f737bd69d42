import { type ReactNode, useLayoutEffect } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { KeptView } from "../platform/drawing/kept-view";
import { lowerKeyboard } from "../platform/keyboard";
import { Hush } from "./Hush";

interface KeptPageProps {
  /** Another is seen in its place. */
  isHidden: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page that stays as it was left, and goes on, while another is seen: nobody reaches or hears it. */
export function KeptPage({ isHidden, style, children }: KeptPageProps) {
  // A field out of sight would go on hearing the keyboard, and keep it up over the page that is seen. Not at
  // the end of an effect: in the browser fields don't hear there that they are left.
  useLayoutEffect(() => {
    if (isHidden) lowerKeyboard();
  }, [isHidden]);
  return (
    <KeptView isHidden={isHidden} style={style}>
      <Hush isHidden={isHidden}>{children}</Hush>
    </KeptView>
  );
}
