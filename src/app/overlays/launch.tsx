import { FeatureIntroScreen } from "../../onboarding/intro/FeatureIntroScreen";
import { LoginScreen } from "../../onboarding/login/LoginScreen";
import { useStore } from "../../platform/store";
import { finishLogin } from "../session";
import { finishFullWizard, finishIntro, finishShortWizard, SetupWizardScreen } from "../setup";
import { useShell } from "../shell";
import type { OverlayOf } from "../shell-state";
import { forAnyone, forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

function Intro() {
  const shell = useShell();
  return <FeatureIntroScreen onDone={() => finishIntro(shell)} />;
}

/** Also fills the places while nobody is signed in. */
export function Login({ isPutOut }: Pick<OverlayOf<"login">, "isPutOut">) {
  const shell = useShell();
  const { api_base_url } = useStore(shell.config);
  return (
    <LoginScreen
      initialBaseUrl={api_base_url}
      isPutOut={isPutOut}
      onLoggedIn={(session) => finishLogin(shell, session)}
    />
  );
}

function Wizard({ overlay: { mode }, session }: OverlayProps<"wizard">) {
  const shell = useShell();
  const finish = mode === "full" ? finishFullWizard : finishShortWizard;
  return (
    <SetupWizardScreen {...session} mode={mode} onFinished={(result) => finish(shell, result)} />
  );
}

export const launchOverlays: OverlayScreens<"intro" | "login" | "wizard"> = {
  intro: { draw: forAnyone(Intro) },
  login: { draw: forAnyone(({ overlay }) => <Login {...overlay} />) },
  wizard: { routeKey: ({ mode }) => mode, draw: forSignedIn(Wizard) },
};
