import { StyleSheet } from "react-native";
import type { BeneathProps } from "./beneath.types";
import { KeptView } from "./kept-view";

/**
 * A page that goes on while another slides over it: then no touch and no screen reader reaches it, and no key as soon
 * as it is out of sight.
 */
export const Beneath = ({ isCovered, isUnseen = false, children }: BeneathProps) => (
  <KeptView isResting={isCovered} isHidden={isUnseen} aria-hidden={isCovered} style={styles.page}>
    {children}
  </KeptView>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
