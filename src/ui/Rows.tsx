import { Children, isValidElement } from "react";
import { View, type ViewProps } from "react-native";
import { useRowsMoved } from "./rows-moved";

interface RowsProps extends ViewProps {
  /** The last row keeps its place: a new one moves the others up. */
  fromEnd?: boolean;
}

/** A short list, whose rows have keys. They take no press when they have just moved. */
export function Rows({ fromEnd = false, style, children, ...props }: RowsProps) {
  const keys = Children.toArray(children).map((row) => (isValidElement(row) ? `${row.key}` : ""));
  const isResting = useRowsMoved(fromEnd ? keys.reverse() : keys);
  return (
    <View {...props} style={[style, { pointerEvents: isResting ? "none" : "auto" }]}>
      {children}
    </View>
  );
}
