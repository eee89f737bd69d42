import { signInWithGoogle } from "../../services/account/google-account";
import { googleSignInErrorMessage } from "../../services/account/google-sign-in-error";
import { firebasePasswordAuth } from "../../services/account/identity-client";
import { attempt, orUnreachable, signInFailure } from "./attempt";
import { finishFirebase } from "./device-key";
import type { Login } from "./login";

export const googleAuth = (login: Login): Promise<void> =>
  attempt(login, "google", googleSignInErrorMessage, async () => {
    const idToken = await signInWithGoogle();
    if (idToken) await finishFirebase(login, idToken);
  });

export const passwordAuth = (login: Login, mode: "signIn" | "signUp"): Promise<void> =>
  attempt(login, "password", orUnreachable(login, signInFailure), async () => {
    const { email, password } = login.state.get();
    const idToken = await firebasePasswordAuth(email.trim(), password, mode);
    await finishFirebase(login, idToken);
  });
