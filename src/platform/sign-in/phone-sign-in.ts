import {
  type Auth,
  getAuth,
  getIdToken,
  onAuthStateChanged,
  signInWithPhoneNumber,
  signOut,
} from "@react-native-firebase/auth";
import { answerInTime } from "../native-answer";
import type { PhoneConfirmation } from "./phone-sign-in.types";

/** Google is asked over the network. */
const CONFIRM_MS = 60_000;

/** Sends a code by SMS to a number in international form, such as "+919845011234". */
export async function sendPhoneCode(number: string): Promise<PhoneConfirmation> {
  const auth = getAuth();
  // Who came in here before would pass for who gets this code.
  if (auth.currentUser) await answerInTime(signOut(auth));
  const sent = await signInWithPhoneNumber(auth, number);
  return {
    whenProven: signedIn(auth),
    confirm: (code) => answerInTime(tokenFor(auth, sent, code), CONFIRM_MS),
  };
}

const signedIn = (auth: Auth) =>
  new Promise<void>((resolve) => {
    const stop = onAuthStateChanged(auth, (user) => {
      if (!user) return;
      stop();
      resolve();
    });
  });

type SentCode = Awaited<ReturnType<typeof signInWithPhoneNumber>>;

async function tokenFor(auth: Auth, sent: SentCode, code: string): Promise<string | null> {
  // The kit's types leave out that there may be no answer.
  const proven: { user?: Parameters<typeof getIdToken>[0] } | null = await sent
    .confirm(code)
    .catch((failure: unknown) => {
      // Android reads the SMS too, and signs in by it. A code works once.
      if (!auth.currentUser) throw failure;
      return { user: auth.currentUser };
    });
  return proven?.user ? getIdToken(proven.user) : null;
}
