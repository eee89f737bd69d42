import { latinDigits } from "../../words/latin-digits";

/** The digits of a typed or pasted text, as many as the field takes. */
export const digitsOf = (text: string, most?: number): string =>
  latinDigits(text).replace(/\D/g, "").slice(0, most);
