import { getAuth, getIdToken, signInWithPhoneNumber } from "@react-native-firebase/auth";
import { answerInTime } from "../native-answer";
import type { PhoneConfirmation } from "./phone-sign-in.types";

/** Google is asked over the network. */
const CONFIRM_MS = 60_000;

/** Sends a code by SMS to a number in international form, such as "+919845011234". */
export async function sendPhoneCode(number: string): Promise<PhoneConfirmation> {
  const sent = await signInWithPhoneNumber(getAuth(), number);
  return {
    confirm: (code) => answerInTime(tokenFor(sent, code), CONFIRM_MS),
  };
}

type SentCode = Awaited<ReturnType<typeof signInWithPhoneNumber>>;

async function tokenFor(sent: SentCode, code: string): Promise<string | null> {
  // The kit's types leave out that there may be no answer.
  const signedIn: { user?: Parameters<typeof getIdToken>[0] } | null = await sent.confirm(code);
  return signedIn?.user ? getIdToken(signedIn.user) : null;
}
