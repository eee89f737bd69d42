import type { TextStyle } from "react-native";
import { typeface } from "./typefaces";

export const typeSize = { h1: 32, h2: 20, h3: 16, body: 16, caption: 14, small: 14 };

export const typeWeight = { regular: "400", bold: "500" } as const;

const regular = typeface("regular");
const medium = typeface("medium");
const title = { ...medium, fontSize: typeSize.h2, lineHeight: 26, letterSpacing: -0.5 };

export const typography = {
  headlineMedium: { ...medium, fontSize: typeSize.h1, lineHeight: 36, letterSpacing: -0.8 },
  headlineSmall: title,
  titleLarge: title,
  titleMedium: title,
  titleSmall: { ...medium, fontSize: typeSize.h3, lineHeight: 22 },
  bodyLarge: { ...regular, fontSize: typeSize.body, lineHeight: 22 },
  bodyMedium: { ...regular, fontSize: typeSize.caption, lineHeight: 20 },
  bodySmall: { ...regular, fontSize: typeSize.small, lineHeight: 20 },
  labelLarge: { ...medium, fontSize: typeSize.body, lineHeight: 20 },
  labelMedium: { ...medium, fontSize: typeSize.caption, lineHeight: 18 },
  labelSmall: { ...regular, fontSize: typeSize.caption, lineHeight: 18 },
} satisfies Record<string, TextStyle>;
