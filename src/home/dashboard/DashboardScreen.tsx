/*
 * Puts together the dashboard of cards about the keyboard. Settings and credits come in as props
 * and changes go out through callbacks, so the caller owns them; the voice is the one thing the
 * screen fetches itself, through a hook that also says what a pull does and whether the user is
 * signed in. That last answer picks the foot note as well.
 */
import { useOwnPersona } from "../../personas/you/own-persona";
import { voiceHint } from "../../personas/you/tone-line";
import { wait } from "../../platform/wait";
import type { Session } from "../../services/http/session";
import type { SharedConfig } from "../../services/shared-store/shared-config";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { FootNote } from "../../ui/glow/FootNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowPage } from "../../ui/glow/GlowPage";
import { glowLook } from "../../ui/glow/glow-look";
import { Subtitle } from "../../ui/glow/Subtitle";
import { icons } from "../../ui/icons";
import { CreditsCard } from "./CreditsCard";
import { DashboardPill } from "./DashboardPill";
import { PrivacyCard } from "./PrivacyCard";
import { SwitchCard } from "./SwitchCard";
import { Tiles } from "./Tiles";
import { ToneCard } from "./ToneCard";

interface DashboardScreenProps extends Session {
  config: SharedConfig;
  /**
   * Null until the number is known; CreditsCard then puts its own first number in its place.
   */
  creditsRemaining: number | null;
  onBack: () => void;
  onOpenStore: () => void;
  onOpenKeyboard: () => void;
  onEditTone: () => void;
  /**
   * Called with the wanted value. The switch moves when the new config comes back as a prop, not
   * before.
   */
  onToggleSuggestions: (on: boolean) => void;
  onToggleHaptic: (on: boolean) => void;
}

/** The keyboard on this phone at a glance. */
export function DashboardScreen(props: DashboardScreenProps) {
  // The callback for the keyboard is used twice: by the switch, when it is turned on, and by the
  // large button at the foot.
  const { config, creditsRemaining, onBack, onOpenKeyboard } = props;
  const persona = useVoice(props);
  return (
    <GlowPage
      title="Dashboard"
      subtitle={<Subtitle text="this phone ✦" />}
      trailing={<DashboardPill icon={icons.lock} text="yours" />}
      backLabel="Go back"
      backPressScale={0.9}
      onBack={onBack}
    >
      <DsRefreshableScroll onRefresh={persona.refresh} contentContainerStyle={glowLook.page}>
        <PrivacyCard />
        <CreditsCard credits={creditsRemaining} onOpenStore={props.onOpenStore} />
        <Tiles />
        <ToneCard voice={persona.voice} onEdit={props.onEditTone} />
        <SwitchCard
          suggests={config.suggest_enabled}
          vibrates={config.haptic_enabled}
          onOpenKeyboard={onOpenKeyboard}
          onToggleSuggestions={props.onToggleSuggestions}
          onToggleHaptic={props.onToggleHaptic}
        />
        <GlowButton
          large
          tone="bright"
          label="Open keyboard"
          iconAfter={icons.northEast}
          onPress={onOpenKeyboard}
        />
        <FootNote
          text={
            persona.isSignedIn
              ? "Your settings are kept with your account."
              : "Your settings stay on this phone."
          }
        />
      </DsRefreshableScroll>
    </GlowPage>
  );
}

/** Until the server has told how the user sounds. */
const FIRST_VOICE = "dry, short, and a little flirty";

/** Long enough to see that the pull was heard. */
const SHORTEST_REFRESH_MS = 400;

/**
 * Works with or without an account, so that the screen needs no branch of its own for the voice or
 * the pull.
 */
function useVoice({ apiBaseUrl, deviceKey }: Session) {
  const session = { apiBaseUrl, deviceKey };
  // Both are needed: a server address with an empty key still counts as signed out.
  const isSignedIn = apiBaseUrl !== "" && deviceKey !== "";
  const persona = useOwnPersona(session, { enabled: isSignedIn });
  // The fallback uses || rather than ??, so that an empty hint gives way to FIRST_VOICE too, not
  // just a missing one. Signed out, a pull has nothing to reload and merely waits 400 ms.
  return {
    isSignedIn,
    voice: voiceHint(persona.answer?.voice ?? "") || FIRST_VOICE,
    refresh: () => (isSignedIn ? persona.reload() : wait(SHORTEST_REFRESH_MS)),
  };
}
