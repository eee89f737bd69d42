import type { TextStyle } from "react-native";

const medium = { nativeFamily: "Outfit-Medium", file: "Outfit-Medium.ttf", cssWeight: "500" };

export const appFont = {
  id: "outfit",
  label: "Outfit",
  cssFamily: "Outfit",
  cssStack: "Outfit, ui-sans-serif, system-ui, -apple-system, sans-serif",
  faces: {
    regular: { nativeFamily: "Outfit-Regular", file: "Outfit-Regular.ttf", cssWeight: "400" },
    medium,
    // The app ships no heavier face.
    bold: medium,
  },
  signature: {
    nativeFamily: "ReenieBeanie-Regular",
    file: "ReenieBeanie-Regular.ttf",
    cssFamily: "Reenie Beanie",
    cssWeight: "400",
  },
};

export function typeface(face: keyof typeof appFont.faces = "regular"): TextStyle {
  return { fontFamily: appFont.faces[face].nativeFamily };
}

/**
 * The slanted accent of the screen families' looks. Phones slant no font themselves: only the regular
 * face has a cut for it.
 */
export function italicFace(): TextStyle {
  return { ...typeface("regular"), fontStyle: "italic" };
}

/** The handwriting of signature lines. */
export function signatureFace(): TextStyle {
  return { fontFamily: appFont.signature.nativeFamily };
}
