import { useState } from "react";
import { useStore } from "../../../platform/store";
import type { Session } from "../../../services/http/session";
import { useSaves } from "../../../services/use-saves";
import { useRowPause } from "../../../ui/press-pause";
import { type Battle, followFighterOf, loadBattle } from "../../core/battles-client";
import type { LiveRecord } from "../../core/live/live-record";
import { backFighter } from "./back-fighter";
import { type Backable, raiseOffer } from "./raise-offer";

export const MOST_VOLTS = 999_999;

/** How the user backs a fighter: whom, with how much, and what is under way. */
export function useStake(session: Session, live: LiveRecord<Battle>) {
  const battle = useStore(live.record);
  const [chosen, choose] = useState<string | null>(null);
  const [volts, setVolts] = useState(1);
  const { saving, error, complain, save } = useSaves();
  const isSending = saving.includes("raise");

  const { toBack, toFollow } = raiseOffer(battle);
  const only = toBack.length === 1 && toBack[0] ? toBack[0].id : null;
  // Who has backed one fighter stays with them.
  const pick = battle.fight.you_raised_on ?? chosen ?? only;
  if (pick !== chosen) choose(pick);

  return {
    pick,
    choose,
    volts,
    /** One more or one fewer. */
    changeBy: (step: number) => setVolts((now) => Math.min(MOST_VOLTS, Math.max(1, now + step))),
    isSending,
    /** The fighter who is being followed. */
    isFollowing: (fighter: Backable) => saving.includes(fighter.id),
    isBusy: saving.length > 0,
    /** The second tap of a double tap would follow the other fighter, or send more volts. */
    isResting: useRowPause([...toFollow.map(({ id }) => id), ...(isSending ? ["sending"] : [])]),
    error,
    forgetError: () => complain(""),
    send() {
      if (pick === null) return;
      void save(
        "raise",
        "Could not send",
        () => live.save(() => backFighter(session, live.record.get(), pick, volts)),
        () => setVolts(1),
      );
    },
    follow: ({ id, name }: Backable) =>
      void save(id, `Could not follow ${name}`, () =>
        live.save(async () => {
          await followFighterOf(session, id);
          return loadBattle(session, battle.id);
        }),
      ),
  };
}

export type Stake = ReturnType<typeof useStake>;
