import { Image, type ImageSourcePropType, StyleSheet } from "react-native";

/** A picture that covers its parent. */
export function Still({ source }: { source: ImageSourcePropType }) {
  return <Image source={source} resizeMode="cover" style={styles.picture} />;
}

const styles = StyleSheet.create({
  // The size has to be said, or a picture of the app keeps its own.
  picture: { position: "absolute", width: "100%", height: "100%" },
});
