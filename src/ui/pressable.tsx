import { type ComponentPropsWithRef, use } from "react";
import { Pressable as PlainPressable } from "react-native";
import { useSystemButton } from "../platform/drawing/system-button";
import { type OwnPressProps, useOwnPress } from "../platform/own-press";
import { ShownPage } from "./OnePage";
import { useKeptFocus } from "./use-kept-focus";

/** Whatever can be pressed. The second tap of a double tap does nothing to what has come in its place. */
export function Pressable({
  isSwitch,
  ...props
}: ComponentPropsWithRef<typeof PlainPressable> & Pick<OwnPressProps, "isSwitch">) {
  const kept = { ...props, ...useKeptFocus(props) };
  const own = { ...kept, ...useOwnPress({ ...kept, isSwitch }, use(ShownPage)) };
  return <PlainPressable {...own} {...useSystemButton(own)} />;
}
