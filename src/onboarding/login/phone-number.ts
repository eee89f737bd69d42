import { digitsOf } from "./typed-digits";

const SHORTEST_NUMBER = 10;

/** "+" and up to four digits, whatever was typed. */
export const typedCountryCode = (text: string): string => `+${digitsOf(text, 4)}`;

/** A number can be pasted with its country, which has a field of its own. */
export function typedNationalNumber(text: string, countryCode: string): string {
  const digits = digitsOf(text);
  const country = digitsOf(countryCode);
  const isWhole = text.trim().startsWith("+") && digits.startsWith(country);
  return digits.slice(isWhole ? country.length : 0).slice(0, 15);
}

export const isNumberComplete = (nationalNumber: string, countryCode: string): boolean =>
  typedNationalNumber(nationalNumber, countryCode).length >= SHORTEST_NUMBER;

/** The number in international form, such as "+919845011234". */
export function toE164(countryCode: string, nationalNumber: string): string {
  const country = typedCountryCode(countryCode);
  const national = typedNationalNumber(nationalNumber, countryCode);
  if (country === "+" || !national) throw new Error("Enter a valid phone number");
  return country + national;
}
