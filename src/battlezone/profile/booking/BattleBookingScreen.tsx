import type { Session } from "../../../services/http/session";
import { DsBackground } from "../../../ui/ds/DsBackground";
import { HomeGlowFill } from "../../../ui/glow/HomeGlowFill";
import { BattleBookingFlow } from "./BattleBookingFlow";

interface BattleBookingScreenProps extends Session {
  onClose: () => void;
}

/** All challenges and booked fights of the user, by themselves. */
export const BattleBookingScreen = ({ onClose, ...session }: BattleBookingScreenProps) => (
  <DsBackground>
    <HomeGlowFill />
    <BattleBookingFlow session={session} onClose={onClose} />
  </DsBackground>
);
