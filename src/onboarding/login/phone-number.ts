import { digitsOf } from "./typed-digits";

const SHORTEST_NUMBER = 10;

/** "+" and up to four digits, whatever was typed. */
export const typedCountryCode = (text: string): string => `+${digitsOf(text, 4)}`;

/** A number can be pasted with its country, which has a field of its own. That of another country keeps it. */
export function typedNationalNumber(text: string, countryCode: string): string {
  const digits = digitsOf(text, 15);
  if (!digits || !text.trim().startsWith("+")) return digits;
  const country = digitsOf(countryCode);
  return country && digits.startsWith(country) ? digits.slice(country.length) : `+${digits}`;
}

export const isNumberComplete = (nationalNumber: string, countryCode: string): boolean =>
  typedNationalNumber(nationalNumber, countryCode).length >= SHORTEST_NUMBER;

/** The number in international form, such as "+919845011234". */
export function toE164(countryCode: string, nationalNumber: string): string {
  const country = digitsOf(countryCode, 4);
  const national = typedNationalNumber(nationalNumber, countryCode);
  if (national.startsWith("+")) return national;
  if (!country || !national) throw new Error("Enter a valid phone number");
  return `+${country}${national}`;
}
