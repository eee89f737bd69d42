import type { ComponentProps } from "react";
import { View } from "react-native";
import { PoseCall } from "../../detect/detection";
import { useStageTops } from "../../stages/stage-measures";

/** The coach's word in a fight, below the small picture as far as there is room. */
export function FightCall(props: ComponentProps<typeof PoseCall>) {
  const { belowTools, belowInset } = useStageTops();
  return (
    <>
      <View style={{ flexShrink: 1, height: Math.max(0, belowInset - belowTools) }} />
      <PoseCall {...props} />
    </>
  );
}
