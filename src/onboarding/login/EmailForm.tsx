/*
 * The stage for signing in with email and password. Both fields write to the login store and are
 * drawn from it, so what was typed isn't lost with the form. The keyboard's done key and the
 * button start the same attempt.
 */
import { useStore } from "../../platform/store";
import { FormStage } from "./FormStage";
import { AttemptAction } from "./LoginAction";
import { LoginField, LoginInput } from "./LoginField";
import type { Login } from "./login";
import { passwordAuth } from "./sign-in";
import { ToLanding } from "./ToLanding";

export function EmailForm({ login }: { login: Login }) {
  const { email, password, busyKey } = useStore(login.state);
  // Only the email is trimmed: "  " counts as empty there, while a password of one space counts as
  // filled.
  const isFilled = email.trim() !== "" && password !== "";
  const signIn = () => passwordAuth(login, "signIn");

  // The done key doesn't pass through the button and its disabled state, so it needs its own check
  // of isFilled.
  return (
    <FormStage login={login} title="Sign in with email">
      <LoginField>
        <LoginInput
          aria-label="Email"
          placeholder="Email"
          keyboardType="email-address"
          autoCapitalize="none"
          editable={busyKey === null}
          value={email}
          onChangeText={(text) => login.state.change({ email: text })}
        />
      </LoginField>
      <LoginField>
        <LoginInput
          aria-label="Password"
          placeholder="Password"
          secureTextEntry
          editable={busyKey === null}
          value={password}
          onChangeText={(text) => login.state.change({ password: text })}
          returnKeyType="done"
          onSubmitEditing={isFilled ? signIn : undefined}
        />
      </LoginField>
      <AttemptAction
        login={login}
        starts="password"
        label="Sign in"
        tone="bright"
        disabled={!isFilled}
        onPress={signIn}
      />
      <ToLanding login={login} tone="quiet" />
    </FormStage>
  );
}
