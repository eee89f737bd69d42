/*
 * The Google button, tied to the "google" attempt so that AttemptAction can show its progress and
 * lock it; the caller picks the tone.
 */
import { GoogleMark } from "./GoogleMark";
import { AttemptAction } from "./LoginAction";
import type { Login } from "./login";
import { googleAuth } from "./sign-in";

export function GoogleAction({ login, tone }: { login: Login; tone: "bright" | "quiet" }) {
  return (
    <AttemptAction
      login={login}
      starts="google"
      label="Continue with Google"
      tone={tone}
      icon={<GoogleMark />}
      onPress={() => googleAuth(login)}
    />
  );
}
