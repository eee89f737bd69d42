/*
 * Shows a text field that writes each keystroke to baseUrl in the login store, and nothing at all
 * unless showDevExtras is set.
 */
import { useStore } from "../../platform/store";
import { defaultApiBaseUrl } from "./api-base-url";
import { LoginField, LoginInput } from "./LoginField";
import type { Login } from "./login";

/** Which server to sign in at, for developers. */
export function BaseUrlField({ login }: { login: Login }) {
  // Stays above the early return, as hooks have to run in the same order on every render.
  const { baseUrl } = useStore(login.state);
  if (!login.showDevExtras) return null;
  return (
    <LoginField>
      <LoginInput
        aria-label="API base URL"
        placeholder={defaultApiBaseUrl()}
        autoCapitalize="none"
        value={baseUrl}
        onChangeText={(text) => login.state.change({ baseUrl: text })}
      />
    </LoginField>
  );
}
