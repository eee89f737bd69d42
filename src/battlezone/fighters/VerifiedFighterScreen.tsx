import { useState } from "react";
import type { Session } from "../../services/http/session";
import { DsBackground } from "../../ui/DsBackground";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { useZoneBack } from "../core/look/use-zone-back";
import { OnScreen } from "../core/on-screen";
import { VerifiedFighterFlow } from "./VerifiedFighterFlow";

interface VerifiedFighterScreenProps extends Session {
  /** The staff's key. Without one nobody can be verified here. */
  opsKey?: string;
  onClose: () => void;
}

/** The fighters by themselves. Nobody is challenged from here. */
export const VerifiedFighterScreen = (props: VerifiedFighterScreenProps) => (
  <OnScreen value>
    <Screen {...props} />
  </OnScreen>
);

function Screen({ opsKey, onClose, ...session }: VerifiedFighterScreenProps) {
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
        staffKey={opsKey?.trim()}
        fighterToken={0}
        fighterUserId=""
        onFull={setFull}
        onExitEntry={() => false}
        onApplied={() => {}}
      />
    </DsBackground>
  );
}
