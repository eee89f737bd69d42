import { OnScreen } from "../../src/battlezone/core/on-screen";
import { BattleBookingFlow } from "../../src/battlezone/profile/booking/BattleBookingFlow";
import { HomeGlowFill } from "../../src/ui/glow/HomeGlowFill";
import type { BenchParts } from "./bench-part";

export const challengeParts: BenchParts = {
  Challenges: ({ session }) => (
    <OnScreen value>
      <HomeGlowFill />
      <BattleBookingFlow session={session} onClose={() => window.history.back()} />
    </OnScreen>
  ),
};
