import { createSlot } from "../../platform/slot";
import { createStore, useStore } from "../../platform/store";
import { createOpened } from "../../platform/turns";
import { createStack } from "../../ui/use-stack";
import type { LiveFight } from "../battles/live-fight";
import type { HeldCommunity } from "../fighters/community/use-community";
import type { FighterPage, RefusedChallenge } from "../fighters/VerifiedFighterFlow";
import type { Opponent } from "../profile/booking/ChallengeScreen";
import type { PracticeKind } from "../profile/practice/practice-kinds";
import type { ProfilePage } from "../profile/ZoneProfile";
import type { ZoneTab } from "./tab-trail";

/** What the app asks of Vazuva Vive. */
export type ZoneRequest =
  /** "" asks for the list of them. */
  | { kind: "fight"; fightId: string }
  | { kind: "fighter"; userId: string }
  | { kind: "profile" }
  /** By its name in home's rail. */
  | { kind: "game"; game: string };

interface OpenGame {
  kind: PracticeKind;
  /** Each opening begins anew, also of the same game. */
  openedAt: number;
}

export type BattleZone = ReturnType<typeof createBattleZone>;

/**
 * What is open in Vazuva Vive. The app holds it: its user finds it again after another screen, and its place
 * bar makes room for what has the whole screen.
 */
export const createBattleZone = () => ({
  requests: createSlot<ZoneRequest>(),
  /** Where the user has been, the current one last. */
  tabs: createStack<ZoneTab>(),
  /** Each tab opens by itself, as soon as it can, what it is asked for. */
  fights: { opened: createOpened<LiveFight | null>(null), requests: createSlot<string>() },
  fighters: {
    opened: createStack<FighterPage>(),
    community: createStore<HeldCommunity | null>(null),
    requests: createSlot<string>(),
    refusals: createSlot<RefusedChallenge>(),
  },
  profile: {
    opened: createOpened<ProfilePage | null>(null),
    community: createStore<HeldCommunity | null>(null),
    requests: createSlot<"profile">(),
  },
  /** Whom the user is about to challenge. */
  opponent: createOpened<Opponent | null>(null),
  game: createOpened<OpenGame | null>(null),
});

/** Null until it is known where there is something to see. */
export const useCurrentTab = ({ tabs }: BattleZone): ZoneTab | null =>
  useStore(tabs).pages.at(-1) ?? null;

/** Whether one thing has the whole screen over this tab: then neither the tabs nor the app's place bar show. */
export function useWholeScreen(zone: BattleZone, tab: ZoneTab | null): boolean {
  const isOpen = {
    fights: useStore(zone.fights.opened) !== null,
    fighters: useStore(zone.fighters.opened).pages.length > 0,
    profile: useStore(zone.profile.opened) !== null,
  };
  const covers = [useStore(zone.opponent), useStore(zone.game)];
  return covers.some((cover) => cover !== null) || (tab !== null && isOpen[tab]);
}
