import { useState } from "react";
import { createSlot } from "../../platform/slot";
import { createStore, useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { DsBackground } from "../../ui/ds/DsBackground";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { createStack } from "../../ui/use-stack";
import { useZoneBack } from "../core/look/use-zone-back";
import { OnScreen } from "../core/on-screen";
import type { HeldCommunity } from "./community/use-community";
import {
  type FighterPage,
  type RefusedChallenge,
  VerifiedFighterFlow,
} from "./VerifiedFighterFlow";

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
  const [opened] = useState(() => createStack<FighterPage>());
  const [community] = useState(() => createStore<HeldCommunity | null>(null));
  const [requests] = useState(() => createSlot<string>());
  const [refusals] = useState(() => createSlot<RefusedChallenge>());
  const isFull = useStore(opened).pages.length > 0;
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
        opened={opened}
        community={community}
        requests={requests}
        refusals={refusals}
        onExitEntry={() => false}
      />
    </DsBackground>
  );
}
