import { Image } from "react-native";
import type { RequestImageProps } from "./request-image.types";

/** A picture that the phone asks for with headers, cropped to fill its box. */
export const RequestImage = ({ uri, headers, ...props }: RequestImageProps) => (
  <Image
    {...props}
    // A list, because React Native keeps the headers of a single source to itself on Android.
    source={[{ uri, headers }]}
    resizeMode="cover"
    accessibilityIgnoresInvertColors
  />
);
