import { StyleSheet, View } from "react-native";
import { homeLook } from "../../ui/home-look";

/** A small mark before some words, in the room's accent unless told otherwise. */
export const Dot = ({ color = homeLook.coral }: { color?: string }) => (
  <View style={[styles.dot, { backgroundColor: color }]} />
);

const styles = StyleSheet.create({ dot: { width: 6, height: 6, borderRadius: 3 } });
