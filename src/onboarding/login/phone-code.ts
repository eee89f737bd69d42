import type { PhoneConfirmation } from "../../platform/sign-in/phone-sign-in.types";
import { digitsOf } from "./typed-digits";

export const CODE_LENGTH = 6;

/** The ID token of whoever got the code that was typed. */
export async function confirmPhoneCode(
  confirmation: PhoneConfirmation,
  typed: string,
): Promise<string> {
  const code = digitsOf(typed);
  if (code.length < CODE_LENGTH) throw new Error("Enter the 6-digit code");
  const idToken = await confirmation.confirm(code);
  if (!idToken) throw new Error("Phone verification failed");
  return idToken;
}

/** A wait as it is read on a clock: 5 seconds are "0:05". */
export const clockTime = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`;
