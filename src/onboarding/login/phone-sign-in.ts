import { sendPhoneCode } from "../../platform/sign-in/phone-sign-in";
import { steadyNow } from "../../platform/steady-clock";
import { attempt, orUnreachable } from "./attempt";
import { finishFirebase } from "./device-key";
import type { Login } from "./login";
import { phoneAuthErrorMessage } from "./phone-auth-error";
import { CODE_LENGTH, confirmPhoneCode, resendWait } from "./phone-code";
import { isNumberComplete, toE164 } from "./phone-number";
import { digitsOf } from "./typed-digits";

/** Sends a code to the typed number, or once more to the one that has got it. */
export async function sendCode(login: Login): Promise<void> {
  const { loginStage, countryCode, nationalNumber, sentTo, sentAt } = login.state.get();
  const isResend = loginStage === "otp";
  if (
    isResend ? resendWait(sentAt, steadyNow()) > 0 : !isNumberComplete(nationalNumber, countryCode)
  )
    return;

  await attempt(login, "send", phoneAuthErrorMessage, async () => {
    const number = isResend ? sentTo : toE164(countryCode, nationalNumber);
    const confirmation = await sendPhoneCode(number);
    // Who has gone back meanwhile chooses another way in.
    if (login.state.get().loginStage !== loginStage) return;
    login.state.change({
      sentTo: number,
      confirmation,
      otpCode: "",
      direction: "forward",
      loginStage: "otp",
      sentAt: steadyNow(),
    });
  });

  const { confirmation } = login.state.get();
  void confirmation?.whenProven.then(() => {
    const { confirmation: latest, otpCode } = login.state.get();
    if (latest === confirmation) void verifyOtp(login, otpCode);
  });
}

/** Takes what is typed as the code; the last digit starts the sign-in. */
export async function typeCode(login: Login, text: string): Promise<void> {
  const otpCode = digitsOf(text, CODE_LENGTH);
  login.state.change({ otpCode });
  if (otpCode.length === CODE_LENGTH) await verifyOtp(login, otpCode);
}

async function verifyOtp(login: Login, code: string): Promise<void> {
  const { confirmation } = login.state.get();
  if (!confirmation) return;
  await attempt(login, "verify", orUnreachable(login, phoneAuthErrorMessage), async () => {
    await finishFirebase(login, await confirmPhoneCode(confirmation, code));
    // A code works once, and the shell may take a moment to close this screen.
    login.state.change({ confirmation: null });
  });
}

export const resetToPhone = (login: Login): void =>
  login.state.change({
    direction: "back",
    loginStage: "phone",
    otpCode: "",
    confirmation: null,
    error: "",
  });
