import { Children, isValidElement } from "react";
import type { ViewProps } from "react-native";
import { RestingView } from "../platform/drawing/resting-view";
import { useRowsMoved } from "./rows-moved";

interface RowsProps extends ViewProps {
  /** The last row keeps its place: a new one moves the others up. */
  fromEnd?: boolean;
}

/** A short list, whose rows have keys. They take no press when they have just moved. */
export function Rows({ fromEnd = false, children, ...props }: RowsProps) {
  const keys = Children.toArray(children).map((row) => (isValidElement(row) ? `${row.key}` : ""));
  const isResting = useRowsMoved(fromEnd ? keys.reverse() : keys);
  return (
    <RestingView {...props} isResting={isResting}>
      {children}
    </RestingView>
  );
}
