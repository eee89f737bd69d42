import { PixelRatio, Platform, type TextStyle, type ViewStyle } from "react-native";

/** One shadow told twice: as CSS text, and in the fields of renderers that draw only a plain one. */
export interface ShadowStyle {
  boxShadow: string;
  shadowColor: string;
  shadowOffset: { width: number; height: number };
  shadowOpacity: number;
  shadowRadius: number;
  elevation: number;
}

const drawsBoxShadow =
  Platform.OS === "web" || (Platform.OS === "android" && Platform.Version >= 28);

/** The one description that is drawn here; a view that carries both casts two shadows. */
export function drawnShadow({ boxShadow, ...plain }: ShadowStyle): ViewStyle {
  return drawsBoxShadow ? { boxShadow } : plain;
}

/** Around the letters of a text, or `below` them. The radius is that of CSS. */
export const textShadow = (color: string, radius: number, below = 0): TextStyle => ({
  textShadowColor: color,
  textShadowOffset: { width: 0, height: below },
  textShadowRadius: Platform.OS === "android" ? inPixels(radius) : radius,
});

/** Android counts this radius in pixels, and blurs by 0.577 of it, where CSS blurs by half. */
const inPixels = (radius: number) => (PixelRatio.get() * radius * 0.5) / 0.577;
