import type { PhoneConfirmation } from "../../platform/sign-in/phone-sign-in.types";

export const CODE_LENGTH = 6;

/** The ID token of whoever got the code. */
export async function confirmPhoneCode(
  confirmation: PhoneConfirmation,
  code: string,
): Promise<string> {
  const idToken = await confirmation.confirm(code);
  if (!idToken) throw new Error("Phone verification failed");
  return idToken;
}

const RESEND_MS = 30_000;

/** How many seconds to wait until a code can be sent again. */
export const resendWait = (sentAt: number, now: number): number =>
  Math.max(0, Math.ceil((RESEND_MS - (now - sentAt)) / 1000));
