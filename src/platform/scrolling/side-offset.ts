import type { NativeScrollEvent } from "react-native";
import { isRightToLeft } from "../drawing/layout-direction";

/**
 * Where a scroll view stands that has gone so far from where its row begins, `most` being as far as it can
 * go. Phones count from the left, also where rows begin at the right.
 */
export const sideOffset = (gone: number, most: number): number =>
  isRightToLeft() ? most - gone : gone;

/** How far a sideways row has gone from where it begins. */
export const sideWay = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) =>
  sideOffset(contentOffset.x, contentSize.width - layoutMeasurement.width);
