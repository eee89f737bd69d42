import type { StyleProp, TextStyle } from "react-native";
import { homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";

interface PictureTextProps {
  text: string;
  size: number;
  color: string;
  weight?: "400" | "500";
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/** A text that is part of the drawing, and so doesn't grow with the phone's font size. */
export function PictureText({ text, size, color, weight, numberOfLines, style }: PictureTextProps) {
  const look = { fontSize: size, lineHeight: Math.round(size * 1.35), color };
  return (
    <Text
      allowFontScaling={false}
      numberOfLines={numberOfLines}
      style={[homeUiFace(weight), look, style]}
    >
      {text}
    </Text>
  );
}
