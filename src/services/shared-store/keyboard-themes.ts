interface KeyboardTheme {
  id: string;
  label: string;
  swatch: string;
}

/** Looks of the keyboard. The one in use until the user picks is "ink", not "default". */
export const THEMES: readonly KeyboardTheme[] = [
  { id: "default", label: "Night", swatch: "#1A1A1A" },
  { id: "midnight", label: "Midnight", swatch: "#1B2540" },
  { id: "sunrise", label: "Sunrise", swatch: "#E85D04" },
  { id: "forest", label: "Forest", swatch: "#1E3324" },
  { id: "neon", label: "Rose", swatch: "#E94057" },
  { id: "ink", label: "Ink", swatch: "#1A1A1A" },
];
