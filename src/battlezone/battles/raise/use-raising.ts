import { useState } from "react";
import { useStore } from "../../../platform/store";
import type { Session } from "../../../services/http/session";
import { useSaves } from "../../../services/use-saves";
import { useRowPause } from "../../../ui/press-pause";
import { type Battle, followFighterOf, loadBattle } from "../../core/clients/battles-client";
import type { LiveRecord } from "../../core/live/live-record";
import { type Contender, raiseOffer } from "./raise-offer";
import { raiseOnce } from "./raise-once";

export const MOST_VOLTS = 999_999;

/** How the user raises volts: on whom, how many, and what is under way. */
export function useRaising(session: Session, live: LiveRecord<Battle>) {
  const battle = useStore(live.record);
  const [chosen, choose] = useState<string | null>(null);
  const [volts, setVolts] = useState(1);
  const { saving, error, complain, save } = useSaves();
  const isRaising = saving.includes("raise");

  const { toRaiseOn, toFollow } = raiseOffer(battle);
  const only = toRaiseOn.length === 1 && toRaiseOn[0] ? toRaiseOn[0].id : null;
  // Who has raised volts on one fighter stays with them.
  const pick = battle.fight.you_raised_on ?? chosen ?? only;
  if (pick !== chosen) choose(pick);

  return {
    pick,
    choose,
    volts,
    /** One more or one fewer. */
    changeBy: (step: number) => setVolts((now) => Math.min(MOST_VOLTS, Math.max(1, now + step))),
    isRaising,
    /** The fighter who is being followed. */
    isFollowing: (fighter: Contender) => saving.includes(fighter.id),
    isBusy: saving.length > 0,
    /** The second tap of a double tap would follow the other fighter, or raise more volts. */
    isResting: useRowPause([...toFollow.map(({ id }) => id), ...(isRaising ? ["raising"] : [])]),
    error,
    forgetError: () => complain(""),
    raise() {
      if (pick === null) return;
      void save(
        "raise",
        "Could not send",
        () => live.save(() => raiseOnce(session, live.record.get(), pick, volts)),
        () => setVolts(1),
      );
    },
    follow: ({ id, name }: Contender) =>
      void save(id, `Could not follow ${name}`, () =>
        live.save(async () => {
          await followFighterOf(session, id);
          return loadBattle(session, battle.id);
        }),
      ),
  };
}

export type Raising = ReturnType<typeof useRaising>;
