import { GoogleSignin, statusCodes } from "@react-native-google-signin/google-signin";
import { answerInTime } from "../native-answer";
import type { GoogleClientIds } from "./google-sign-in.types";

/** Codes of the failures that the app tells apart. */
export const GOOGLE_CODES = {
  cancelled: statusCodes.SIGN_IN_CANCELLED,
  noPlayServices: statusCodes.PLAY_SERVICES_NOT_AVAILABLE,
};

let configured = false;

/** Once in each run of the app; before that the kit refuses everything, a sign-out too. */
function configure(clientIds: GoogleClientIds): void {
  if (!configured) GoogleSignin.configure({ ...clientIds, offlineAccess: false });
  configured = true;
}

/** Lets the user pick one of the phone's Google accounts; gives Google's own answer. */
export async function pickGoogleAccount(clientIds: GoogleClientIds): Promise<unknown> {
  configure(clientIds);
  await answerInTime(GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true }));
  // The kit would take the last account again without asking, also one that was refused.
  await answerInTime(GoogleSignin.signOut()).catch(() => {});
  return GoogleSignin.signIn();
}

/** Forgets the account that was picked, so that the next sign-in asks again. */
export async function forgetGoogleAccount(clientIds: GoogleClientIds): Promise<void> {
  configure(clientIds);
  await answerInTime(GoogleSignin.signOut());
}

/** Takes back what the account that was just picked allowed the app. */
export const revokeGoogleAccess = (): Promise<unknown> => answerInTime(GoogleSignin.revokeAccess());
