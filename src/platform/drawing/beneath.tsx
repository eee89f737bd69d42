import { StyleSheet } from "react-native";
import type { BeneathProps } from "./beneath.types";
import { RestingView } from "./resting-view";

/** A page that goes on while another slides over it: then no touch and no screen reader reaches it. */
export const Beneath = ({ isCovered, children }: BeneathProps) => (
  <RestingView isResting={isCovered} aria-hidden={isCovered} style={styles.page}>
    {children}
  </RestingView>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
