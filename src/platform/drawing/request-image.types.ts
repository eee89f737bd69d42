import type { ImageStyle, StyleProp } from "react-native";

export interface RequestImageProps {
  uri: string;
  /** Sent with the request for the picture. */
  headers?: Record<string, string>;
  style?: StyleProp<ImageStyle>;
  onLoad?: () => void;
  onError: () => void;
}
