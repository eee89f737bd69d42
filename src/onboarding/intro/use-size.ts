import { useState } from "react";
import type { LayoutChangeEvent } from "react-native";

export interface Size {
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
