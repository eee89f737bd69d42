import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { Rows } from "../../ui/Rows";

interface SheetRowsProps {
  /** Names the wheel below them while more are to come; "" for none. */
  loading: string;
  children: ReactNode;
}

/** The `SheetRow`s of a list. Those that have come can be chosen from at once. */
export const SheetRows = ({ loading, children }: SheetRowsProps) => (
  <View style={styles.rows}>
    <Rows style={styles.rows}>{children}</Rows>
    {loading !== "" && <DsLoadingWheel label={loading} />}
  </View>
);

const styles = StyleSheet.create({ rows: { gap: 12 } });
