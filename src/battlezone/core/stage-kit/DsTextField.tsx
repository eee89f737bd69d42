import type { ComponentPropsWithRef } from "react";
import { StyleSheet } from "react-native";
import { TextInput } from "../../../ui/text";
import { stage, stageCard } from "./stage";

export const DsTextField = ({ style, ...props }: ComponentPropsWithRef<typeof TextInput>) => (
  <TextInput placeholderTextColor={stage.muted} {...props} style={[styles.field, style]} />
);

const styles = StyleSheet.create({
  field: {
    ...stageCard(),
    minHeight: 48,
    paddingHorizontal: 16,
    color: stage.ink,
    fontSize: 16,
  },
});
