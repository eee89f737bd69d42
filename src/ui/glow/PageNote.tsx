import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { ErrorNote } from "./ErrorNote";

/**
 * What has failed on a page: right below what scrolls there, or at the foot where that fills the page. Above, it
 * would push the rows from under the finger.
 */
export const PageNote = (props: Omit<ComponentProps<typeof ErrorNote>, "style">) => (
  <View style={props.error !== "" && styles.rest}>
    <ErrorNote {...props} style={styles.note} />
  </View>
);

const styles = StyleSheet.create({
  // What scrolls would grow as well, and is to end with its content.
  rest: { flexGrow: 1000 },
  note: { marginHorizontal: 20, marginVertical: 8 },
});
