import { StyleSheet, View } from "react-native";
import type { BeneathProps } from "./beneath.types";

/** A page that goes on while another slides over it: then no touch and no screen reader reaches it. */
export const Beneath = ({ isCovered, children }: BeneathProps) => (
  <View
    aria-hidden={isCovered}
    style={[styles.page, { pointerEvents: isCovered ? "none" : "auto" }]}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
