export const softly = {
  paper: "#FDFCF8",
  card: "#FFFFFF",
  field: "#FAFAF9",
  sage: "#E8EFE8",
  lavender: "#EFEDF4",
  coral: "#FFB7B2",
  ink: "#292524",
  body: "#78716C",
  fieldInk: "#6B6560",
  line: "#E7E5E4",
  hair: "#F5F5F4",
};

export const brand = {
  primary: softly.coral,
  gradientStart: softly.sage,
  gradientEnd: softly.lavender,
};

export const surface = {
  white: softly.card,
  chrome: softly.paper,
  border: softly.line,
};

export const text = {
  primary: softly.ink,
  secondary: softly.body,
  inactive: softly.fieldInk,
  onPrimary: softly.ink,
};

/** Ink throughout: a screen that needs a signal colour takes it from its own look. */
export const status = {
  error: softly.ink,
  warning: softly.ink,
  ok: softly.ink,
  bad: softly.ink,
};
