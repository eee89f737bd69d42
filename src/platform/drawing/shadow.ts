import { Platform, type ViewStyle } from "react-native";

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
