import type { PhoneConfirmation } from "../../platform/sign-in/phone-sign-in.types";
import type { Store } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { resolveLoginApiBaseUrl } from "./api-base-url";

type LoginStage = "landing" | "email" | "phone" | "otp";

/** The ways to sign in, and the request for a code that one of them begins with. */
export type Attempt = "google" | "password" | "send" | "verify";

export const BUSY_LABELS: Record<Attempt, string> = {
  google: "Signing in",
  password: "Signing in",
  send: "Sending code",
  verify: "Verifying",
};

interface LoginState {
  /** Whoever signs in on a page that has gone meanwhile stays out. */
  isOpen: boolean;
  loginStage: LoginStage;
  /** Where the stage came from. */
  direction: "forward" | "back";
  /** The server that the sign-in starts at. */
  baseUrl: string;
  email: string;
  password: string;
  /** Both as they were typed; `phone-number.ts` reads them. */
  countryCode: string;
  nationalNumber: string;
  /** The digits of the code that are typed so far. */
  otpCode: string;
  /** What the last code that was sent can be confirmed with; null once that has worked. */
  confirmation: PhoneConfirmation | null;
  /** The number that the last code went to. */
  sentTo: string;
  /** When that was. */
  sentAt: number;
  /** The attempt that runs: there is one at a time. */
  busyKey: Attempt | null;
  error: string;
}

/** An open login screen. */
export interface Login {
  state: Store<LoginState>;
  showDevExtras: boolean;
  /** Gets the app ready for the user; the sign-in takes as long as that. */
  onLoggedIn: (session: Session) => Promise<void> | void;
}

export const initialLoginState = (baseUrl: string, showDevExtras: boolean): LoginState => ({
  isOpen: true,
  loginStage: showDevExtras ? "phone" : "landing",
  direction: "forward",
  baseUrl: resolveLoginApiBaseUrl(baseUrl),
  email: "",
  password: "",
  countryCode: "+91",
  nationalNumber: "",
  otpCode: "",
  confirmation: null,
  sentTo: "",
  sentAt: 0,
  busyKey: null,
  error: "",
});

/** Goes back to the first stage; what went wrong still shows there. */
export const toLanding = (login: Login): void =>
  login.state.change({ direction: "back", loginStage: "landing" });
