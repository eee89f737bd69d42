import { useState } from "react";
import type { Session } from "../../services/http/session";
import type { WriterListTexts } from "../../services/writing/writer-list-sync";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { AccountScreen } from "../account/AccountScreen";
import { VoiceIntake } from "../voice/VoiceIntake";
import { ProfileYouView } from "./ProfileYouView";
import { TonePage } from "./TonePage";
import { useYou } from "./use-you";
import { WalletScreen } from "./WalletScreen";

interface Place {
  page: "you" | "account" | "wallet" | "form" | "voice";
  direction: "forward" | "back";
}

interface YouScreenProps extends Session {
  /** The first page: the user's own, the questions on how they sound, or the interview. */
  initialMode?: "you" | "form" | "voice";
  /** Begins with the account, in front of the user's own page. */
  startAccount?: boolean;
  /** The phone's back button leaves too, from every page but the account. */
  onBack: () => void;
  onOpenSettings: () => void;
  /** Hears of every list of the keyboard's writer keys that is stored anew. */
  onWriterSuggestionsSaved: (lists: Partial<WriterListTexts>) => void;
}

/** The user's own corner: who they are, what they hold, and how they sound. */
export function YouScreen({
  initialMode = "you",
  startAccount = false,
  onBack,
  onOpenSettings,
  onWriterSuggestionsSaved,
  ...session
}: YouScreenProps) {
  const you = useYou(session, onWriterSuggestionsSaved);
  const [{ page, direction }, setPlace] = useState<Place>({
    page: startAccount ? "account" : initialMode,
    direction: "forward",
  });
  const forwardTo = (next: Place["page"]) => setPlace({ page: next, direction: "forward" });
  const backTo = (next: Place["page"]) => setPlace({ page: next, direction: "back" });

  // Opened on another page, the screen never comes to the user's own.
  const hasOwnPage = initialMode === "you";
  const goBack = hasOwnPage ? () => backTo("you") : onBack;
  const withoutSaving = (go: () => void) => () => {
    you.tone.leave();
    go();
  };
  const talkAgain = () => {
    you.tone.quiet();
    forwardTo("voice");
  };

  return (
    <ScreenTransition routeKey={page} direction={direction} enter={false}>
      {page === "you" && you.isLoading && (
        <>
          <HomeGlowFill />
          <DsLoadingWheel blocking label="Loading persona" />
        </>
      )}
      {page === "you" && !you.isLoading && (
        <ProfileYouView
          {...you.profile}
          onBack={onBack}
          onOpenSettings={onOpenSettings}
          onOpenWallet={() => forwardTo("wallet")}
          // Until the account is known, nobody is offered a username that they may have long since.
          onEditAccount={you.account ? () => forwardTo("account") : undefined}
          onEditTone={() => forwardTo("form")}
          onTalkAgain={talkAgain}
        />
      )}
      {page === "wallet" && (
        <WalletScreen {...you.wallet} onBack={() => backTo("you")} onLeave={onBack} />
      )}
      {page === "account" && (
        <AccountScreen
          {...session}
          initial={you.account}
          onBack={() => backTo("you")}
          onSaved={() => backTo("you")}
        />
      )}
      {page === "form" && (
        <GlowFrame
          header={<GlowHeader title="You" onBack={withoutSaving(goBack)} />}
          onBack={withoutSaving(onBack)}
        >
          <TonePage {...you} onTalkAgain={talkAgain} />
        </GlowFrame>
      )}
      {/* Whatever loads meanwhile, the interview goes on. */}
      {page === "voice" && (
        <GlowFrame header={<GlowHeader title="You" onBack={goBack} />} onBack={onBack}>
          <VoiceIntake
            {...session}
            questions={you.questions}
            autoStart
            onFinished={() => backTo(hasOwnPage ? "you" : "form")}
            onTypeInstead={() => (hasOwnPage ? forwardTo("form") : backTo("form"))}
          />
        </GlowFrame>
      )}
    </ScreenTransition>
  );
}

/** Its other name. */
export const ProfilePersonaScreen = YouScreen;
