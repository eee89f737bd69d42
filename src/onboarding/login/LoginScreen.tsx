/*
 * Holds the login page: it makes one store for all stages, shows the form for the current stage
 * and moves between them. Store, callback and extras flag travel as one login object, which the
 * forms, the back button and the sign-in steps share. Mounting marks the store as open and
 * unmounting as closed, which decides whether a session that arrives late is entered here or kept
 * for the next page.
 */
import { useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { onBack } from "../../platform/app-life/back";
import { keyboardDownOnDrag } from "../../platform/keyboard";
import { createStore, useStore } from "../../platform/store";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { CodeStep } from "./CodeStep";
import { useUnfinishedSignIn } from "./device-key";
import { EmailForm } from "./EmailForm";
import { Landing } from "./Landing";
import { initialLoginState, type Login, toLanding } from "./login";
import { ensureLoginFonts } from "./login-look";
import { NumberForm } from "./NumberForm";
import { resetToPhone } from "./phone-sign-in";

/**
 * Has to hold a form for each login stage, as the stage's name is the key.
 */
const STAGES = { landing: Landing, email: EmailForm, phone: NumberForm, otp: CodeStep };

// Runs as the module loads, ahead of the first render.
ensureLoginFonts();

interface LoginScreenProps {
  /** The server that the last sign-in was at, "" when there was none. */
  initialBaseUrl: string;
  /** The server has put the user out, who hasn't signed out by themselves. */
  isPutOut?: boolean;
  onLoggedIn: Login["onLoggedIn"];
  /** Signs in by phone, at any server. */
  showDevExtras?: boolean;
}

export function LoginScreen({
  initialBaseUrl,
  isPutOut = false,
  onLoggedIn,
  showDevExtras = false,
}: LoginScreenProps) {
  // Made once per mount: props that change later don't alter the server, stage or error it began
  // with.
  const [state] = useState(() =>
    createStore({
      ...initialLoginState(initialBaseUrl, showDevExtras),
      error: isPutOut ? "You were signed out. Sign in to go on." : "",
    }),
  );
  // Stays the same object until a part changes; a new one on each render would run the back
  // button's effect again every time.
  const login = useMemo(
    () => ({ state, showDevExtras, onLoggedIn }),
    [state, showDevExtras, onLoggedIn],
  );
  useEffect(() => onBack(() => leaveStage(login)), [login]);
  // Opening here matters although the store begins open: if the effect runs again after its
  // cleanup, the page would otherwise stay closed.
  useEffect(() => {
    state.change({ isOpen: true });
    return () => state.change({ isOpen: false });
  }, [state]);

  useUnfinishedSignIn(login);

  const { loginStage, direction } = useStore(state);
  const Stage = STAGES[loginStage];
  return (
    <View style={styles.page}>
      <HomeGlowFill />
      <KeyboardScrollView
        {...keyboardDownOnDrag}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <ScreenTransition routeKey={loginStage} direction={direction} enter={false}>
          <Stage login={login} />
        </ScreenTransition>
      </KeyboardScrollView>
    </View>
  );
}

/** Answers the phone's back button; false leaves the press to the shell. */
function leaveStage(login: Login): boolean {
  // Read at the press, so it is the current stage and not that of an earlier render.
  const { loginStage } = login.state.get();
  if (loginStage === "otp") resetToPhone(login);
  else if (loginStage === "email" || (loginStage === "phone" && !login.showDevExtras)) {
    // With the extras the number form is the first stage, so there the press falls through to the
    // shell.
    toLanding(login);
  } else return false;
  return true;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 24, paddingVertical: 20 },
});
