import { createOpened } from "../../platform/moved-on";
import { createSlot } from "../../platform/slot";
import type { CalledFight } from "../battles/use-opened-battle";
import type { CalledFighter, RefusedChallenge } from "../fighters/VerifiedFighterFlow";
import type { Opponent } from "../profile/booking/ChallengeScreen";
import type { PracticeKind } from "../profile/practice/practice-kinds";

/** What the app asks of Vazuva Vive. */
export type ZoneRequest = (
  | ({ kind: "fight" } & CalledFight)
  | ({ kind: "fighter" } & CalledFighter)
  | { kind: "profile" }
  /** By its name in home's rail. */
  | { kind: "game"; game: string }
) &
  LeadsBack;

interface LeadsBack {
  /** Leads to where it was asked for, once it is left; missing where that is Vazuva Vive itself. */
  leadBack?: () => void;
}

interface OpenGame extends LeadsBack {
  kind: PracticeKind;
  /** Each opening begins anew, also of the same game. */
  openedAt: number;
}

export type BattleZone = ReturnType<typeof createBattleZone>;

/** What lies over the tabs, and what each of them is to open as soon as it can. */
export const createBattleZone = () => ({
  game: createOpened<OpenGame | null>(null),
  /** Whom the user is about to challenge. */
  opponent: createOpened<Opponent | null>(null),
  fights: createSlot<CalledFight>(),
  fighters: createSlot<CalledFighter>(),
  /** What came of a challenge after its form was left. */
  refusals: createSlot<RefusedChallenge>(),
  profile: createSlot<"profile">(),
});
