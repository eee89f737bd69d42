import { useState } from "react";
import { createSlot } from "../../platform/slot";
import type { Session } from "../../services/http/session";
import { DsBackground } from "../../ui/ds/DsBackground";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { useHardwareBack } from "../../ui/hardware-back";
import {
  type CalledFighter,
  type RefusedChallenge,
  VerifiedFighterFlow,
} from "./VerifiedFighterFlow";

interface VerifiedFighterScreenProps extends Session {
  /** The staff's key. Without one nobody can be verified here. */
  opsKey?: string;
  onClose: () => void;
}

/** The fighters by themselves. Nobody is challenged from here. */
export function VerifiedFighterScreen(props: VerifiedFighterScreenProps) {
  const { opsKey, onClose, ...session } = props;
  const [requests] = useState(() => createSlot<CalledFighter>());
  const [refusals] = useState(() => createSlot<RefusedChallenge>());
  const [isFull, setFull] = useState(false);
  useHardwareBack(onClose);
  return (
    <DsBackground>
      <HomeGlowFill />
      {!isFull && <GlowHeader title="Fighters" onBack={onClose} />}
      <VerifiedFighterFlow
        session={session}
        staffKey={opsKey?.trim()}
        requests={requests}
        refusals={refusals}
        onFull={setFull}
      />
    </DsBackground>
  );
}
