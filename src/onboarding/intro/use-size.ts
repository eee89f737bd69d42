import { useState } from "react";
import { Dimensions, type LayoutChangeEvent } from "react-native";

interface Size {
  width: number;
  height: number;
}

/** The size of the view that gets `measure` as its `onLayout`, in whole points; 0 by 0 at first. */
export function useSize(): [Size, measure: (event: LayoutChangeEvent) => void] {
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const width = Math.round(layout.width);
    const height = Math.round(layout.height);
    if (width <= 0 || height <= 0) return;
    setSize((last) => (last.width === width && last.height === height ? last : { width, height }));
  };
  return [size, measure];
}

/** As `useSize`, for a view that is most likely as wide as the window: it needn't wait to be laid out. */
export function useFullWidth(): [number, measure: (event: LayoutChangeEvent) => void] {
  const [width, setWidth] = useState(() => Math.round(Dimensions.get("window").width));
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0) setWidth(Math.round(layout.width));
  };
  return [width, measure];
}
