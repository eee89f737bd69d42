/*
 * Draws the app's icon and its wordmark, both through `Mark`, which puts a picture in a box of
 * fixed size. The callers choose the picture, the size and how it fits; `style` goes to the box
 * and `imageStyle` to the picture.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { brandImages } from "./brand-images";

interface MarkProps {
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

interface IconProps extends MarkProps {
  size?: number;
}

/** The app icon, its corners rounded as on the phone's home screen. */
export function BrandAppIcon({ size = 96, style, imageStyle }: IconProps) {
  // The radius grows with the size to keep the shape: 96 gives 21.12.
  const square = { width: size, height: size, borderRadius: size * 0.22 };
  return (
    <Mark
      source={brandImages.iconHomeGlow}
      fit="cover"
      style={[square, style]}
      imageStyle={imageStyle}
    />
  );
}

export function BrandMark({ size = 100, ...props }: IconProps) {
  return <BrandAppIcon {...props} size={size} />;
}

interface WordmarkProps extends MarkProps {
  width?: number;
  height?: number;
  /** In light letters, for a dark page. */
  dark?: boolean;
}

export function BrandWordmark({
  width = 220,
  height = 72,
  dark = false,
  style,
  imageStyle,
}: WordmarkProps) {
  // "contain" shows the whole wordmark even if width and height don't match its proportions, where
  // "cover" would cut letters off.
  return (
    <Mark
      source={dark ? brandImages.wordmarkDark : brandImages.wordmark}
      fit="contain"
      style={[{ width, height }, style]}
      imageStyle={imageStyle}
    />
  );
}

interface PictureProps extends MarkProps {
  source: ImageSourcePropType;
  fit: "cover" | "contain";
}

/**
 * The box hides what overflows, which is what cuts the picture to rounded corners.
 */
function Mark({ source, fit, style, imageStyle }: PictureProps) {
  return (
    <View accessible role="img" aria-label="KIRU" style={[styles.box, style]}>
      <Image source={source} resizeMode={fit} style={[styles.picture, imageStyle]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: "hidden" },
  picture: { width: "100%", height: "100%" },
});
