import type { GoogleClientIds } from "./google-sign-in.types";
import { createStore } from "./store";
import { askSystem } from "./system";

export const GOOGLE_CODES = { cancelled: "12501", noPlayServices: "2" };

/** The e-mail addresses of the Google accounts on this phone. */
export const googleAccounts = createStore<readonly string[]>([]);

export async function pickGoogleAccount(_clientIds: GoogleClientIds): Promise<unknown> {
  const accounts = googleAccounts.get();
  const button = await askSystem({
    title: "Choose an account",
    message: "to continue to KIRU ZOLT",
    buttons: [...accounts, "Cancel"],
  });
  const email = accounts[button];
  return email ? { type: "success", data: { idToken: `google:${email}` } } : { type: "cancelled" };
}

export const forgetGoogleAccount = async (): Promise<unknown> => null;

export const revokeGoogleAccess = async (): Promise<unknown> => null;
