import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { useSize } from "./use-size";

/** A picture that covers its parent. */
export function CoverPhoto({ source }: { source: ImageSourcePropType }) {
  const [size, measure] = useSize();
  return (
    <View style={StyleSheet.absoluteFill} onLayout={measure}>
      {/* The pictures are larger than any card: they are decoded at its size to spare memory. */}
      {size.width > 0 && (
        <Image source={source} resizeMode="cover" resizeMethod="resize" style={size} />
      )}
    </View>
  );
}
