/*
 * Draws a picture cut to a circle inside a coloured ring, with the name as its spoken label.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { markChatFace } from "../../platform/chat-face";

interface ContactPhotoProps {
  source: ImageSourcePropType;
  name: string;
  /**
   * Lies outside the picture: 3 of padding and 2 of border on each side make a size of 96 take up
   * 106.
   */
  size: number;
  /** Of the ring around it. */
  ring: string;
}

export const ContactPhoto = ({ source, name, size, ring }: ContactPhotoProps) => (
  <View style={[styles.ring, { borderColor: ring }]}>
    <Image
      {...markChatFace()}
      source={source}
      role="img"
      aria-label={name}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  </View>
);

const styles = StyleSheet.create({ ring: { padding: 3, borderWidth: 2, borderRadius: 999 } });
