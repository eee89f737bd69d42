import { View } from "react-native";
import { homeLook } from "./look/home-look";

interface DotProps {
  color?: string;
  size?: number;
}

/** A small mark before some words, in the app's accent unless told otherwise. */
export const Dot = ({ color = homeLook.coral, size = 6 }: DotProps) => (
  <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }} />
);
