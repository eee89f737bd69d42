import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";

/** A picture that covers its parent. The app's own show what they are about above their middle. */
export const Still = ({ source }: { source: ImageSourcePropType }) => (
  <View style={styles.frame}>
    <Image
      source={source}
      resizeMode="cover"
      style={[styles.picture, isOurs(source) ? styles.fromTop : styles.fromMiddle]}
    />
  </View>
);

/** Others' pictures come by their address. */
const isOurs = (source: ImageSourcePropType) => typeof source !== "object";

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, alignItems: "center", overflow: "hidden" },
  // Width and height have to be said, or a picture of the app keeps its own.
  picture: { width: "100%", flexShrink: 0 },
  fromMiddle: { height: "100%" },
  // As high as it is drawn, so that a flat card cuts off its foot alone.
  fromTop: { height: "auto", aspectRatio: 1170 / 1266, minHeight: "100%" },
});
