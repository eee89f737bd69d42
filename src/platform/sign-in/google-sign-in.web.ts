import { createStore } from "../store";
import { askSystem } from "../system";
import type { GoogleClientIds } from "./google-sign-in.types";

export const GOOGLE_CODES = { cancelled: "12501", noPlayServices: "2" };

/** The e-mail addresses of the Google accounts on this phone. */
export const googleAccounts = createStore<readonly string[]>([]);

/** Whether Google knows this build of the app; it lets no other sign anybody in. */
export const googleKnowsBuild = createStore(true);

export async function pickGoogleAccount(_clientIds: GoogleClientIds): Promise<unknown> {
  const accounts = googleAccounts.get();
  const button = await askSystem({
    title: "Choose an account",
    message: "to continue to KIRU ZOLT",
    buttons: [...accounts, "Cancel"],
  });
  const email = accounts[button];
  if (!email) return { type: "cancelled" };
  if (!googleKnowsBuild.get()) {
    throw Object.assign(new Error("DEVELOPER_ERROR"), { code: "DEVELOPER_ERROR" });
  }
  return { type: "success", data: { idToken: `google:${email}` } };
}

export async function forgetGoogleAccount(_clientIds: GoogleClientIds): Promise<void> {}

export const revokeGoogleAccess = async (): Promise<unknown> => null;
