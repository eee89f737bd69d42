import { useState } from "react";
import type { Session } from "../../services/http/session";
import { DsBackground } from "../../ui/DsBackground";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import type { Fighter } from "../core/fighters-client";
import { useZoneBack } from "../core/look/use-zone-back";
import { OnScreen } from "../core/on-screen";
import { VerifiedFighterFlow } from "./VerifiedFighterFlow";

interface VerifiedFighterScreenProps {
  session: Session;
  /** Without one nobody can be verified here. */
  staffKey?: string;
  onChallenge: (fighter: Fighter) => void;
  onClose: () => void;
}

/** The fighters by themselves, for the staff. */
export const VerifiedFighterScreen = (props: VerifiedFighterScreenProps) => (
  <OnScreen value>
    <Screen {...props} />
  </OnScreen>
);

function Screen({ session, staffKey, onChallenge, onClose }: VerifiedFighterScreenProps) {
  const [isFull, setFull] = useState(false);
  useZoneBack(true, () => {
    onClose();
    return true;
  });
  return (
    <DsBackground>
      <HomeGlowFill />
      {!isFull && <GlowHeader title="Fighters" onBack={onClose} />}
      <VerifiedFighterFlow
        session={session}
        staffKey={staffKey}
        fighterToken={0}
        fighterUserId=""
        onFull={setFull}
        onChallenge={onChallenge}
        onExitEntry={() => false}
        onApplied={() => {}}
      />
    </DsBackground>
  );
}
