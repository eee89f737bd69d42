import { buildSettings } from "../app-life/build-settings";
import { showRoomNotice } from "../keyboard-side/app-config";
import type { PhoneConfirmation } from "./phone-sign-in.types";

/** The codes by which the phone's kit tells failures apart. */
const KIT_CODES: Record<string, string> = {
  INVALID_PHONE_NUMBER: "invalid-phone-number",
  INVALID_CODE: "invalid-verification-code",
  SESSION_EXPIRED: "session-expired",
};

export async function sendPhoneCode(number: string): Promise<PhoneConfirmation> {
  const { sessionInfo, sms } = await askIdentity("sendVerificationCode", { phoneNumber: number });
  // The browser has no SIM card: the message comes with the answer, and shows like any other.
  showRoomNotice("Messages", sms, "");
  return {
    whenProven: new Promise(() => {}),
    confirm: async (code) =>
      (await askIdentity("signInWithPhoneNumber", { sessionInfo, code })).idToken,
  };
}

async function askIdentity(method: string, body: object) {
  const address = `${buildSettings.identityOrigin}/v1/accounts:${method}`;
  const reply = await fetch(address, { method: "POST", body: JSON.stringify(body) }).catch(() => {
    throw failure("network-request-failed");
  });
  const answer = await reply.json().catch(() => null);
  if (!reply.ok) throw failure(KIT_CODES[answer?.error?.message] ?? "internal-error");
  return answer;
}

const failure = (name: string) =>
  Object.assign(new Error(`[auth/${name}]`), { code: `auth/${name}` });
