import { digitsOf } from "./typed-digits";

const SHORTEST_NUMBER = 10;

/** "+" and up to four digits, whatever was typed. */
export const typedCountryCode = (text: string): string => `+${digitsOf(text, 4)}`;

export const typedNationalNumber = (text: string): string => digitsOf(text, 15);

export const isNumberComplete = (nationalNumber: string): boolean =>
  typedNationalNumber(nationalNumber).length >= SHORTEST_NUMBER;

/** The number in international form, such as "+919845011234". */
export function toE164(countryCode: string, nationalNumber: string): string {
  const country = typedCountryCode(countryCode);
  const national = typedNationalNumber(nationalNumber);
  if (country === "+" || !national) throw new Error("Enter a valid phone number");
  return country + national;
}
