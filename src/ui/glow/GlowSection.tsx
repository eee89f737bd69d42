import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../text";
import { glowLook, glowText } from "./glow-look";

/** A card that holds one part of a page, under its name. */
export const GlowSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={glowLook.card}>
    <Text role="heading" style={glowText.title}>
      {title}
    </Text>
    {children}
  </View>
);
