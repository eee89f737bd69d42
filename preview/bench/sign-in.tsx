import { useState } from "react";
import { LoginScreen } from "../../src/onboarding/login/LoginScreen";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

/** The sign-in for developers: with a code sent to a phone number, at any server. */
function PhoneSignIn() {
  const [signedInAt, setSignedInAt] = useState("");
  if (signedInAt) return <Text role="status">Signed in at {signedInAt}</Text>;
  return (
    <LoginScreen
      initialBaseUrl=""
      showDevExtras
      onLoggedIn={({ apiBaseUrl }) => setSignedInAt(apiBaseUrl)}
    />
  );
}

export const signInParts: BenchParts = { "Sign-in by phone": PhoneSignIn };
