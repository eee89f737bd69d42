/*
 * Leads from a form back to the first stage, and is disabled while an attempt runs, so this button
 * can't leave a request behind.
 */
import { useStore } from "../../platform/store";
import { LoginAction } from "./LoginAction";
import { type Login, toLanding } from "./login";

export function ToLanding({ login, tone }: { login: Login; tone: "quiet" | "plain" }) {
  const { busyKey } = useStore(login.state);
  return (
    <LoginAction
      label="Back"
      accessibilityLabel="Back to sign in"
      tone={tone}
      disabled={busyKey !== null}
      onPress={() => toLanding(login)}
    />
  );
}
