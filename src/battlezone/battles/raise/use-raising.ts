import { useEffect, useState } from "react";
import { useStore } from "../../../platform/store";
import { createDeeds } from "../../../services/deeds";
import type { Session } from "../../../services/http/session";
import { useSaves } from "../../../services/use-saves";
import { type Battle, raise } from "../../core/clients/battles-client";
import { setFollowing } from "../../core/clients/use-fighter-list";
import type { LiveRecord } from "../../core/live/live-record";
import { type Contender, raiseOffer, withFollowed } from "./raise-offer";

export const MOST_VOLTS = 999_999;

const raises = createDeeds<Battle>();

/** How the user raises volts: on whom, how many, and what is under way. */
export function useRaising(session: Session, live: LiveRecord<Battle>) {
  const battle = useStore(live.record);
  const [chosen, choose] = useState<string | null>(null);
  const [volts, setVolts] = useState(1);
  const { saving, error, complain, save } = useSaves();
  const isRaising = saving.includes("raise");

  const deeds = raises(session, battle.id);
  // Volts whose answer was lost show in the fight as soon as it is read again.
  useEffect(() => deeds.hear(battle), [deeds, battle]);

  const offer = raiseOffer(battle);
  const { fighters, toRaiseOn } = offer;
  const followed = fighters.flatMap(({ id, isFollowed }) => (isFollowed ? id : [])).join();
  // What has failed is done by now.
  useEffect(() => {
    if (followed) complain("");
  }, [followed, complain]);

  const only = toRaiseOn.length === 1 && toRaiseOn[0] ? toRaiseOn[0].id : null;
  // Who has raised volts on one fighter stays with them.
  const pick = battle.fight.you_raised_on ?? chosen ?? only;
  if (pick !== chosen) choose(pick);

  return {
    ...offer,
    pick,
    choose,
    volts,
    /** One more or one fewer. */
    changeBy: (step: number) => setVolts((now) => Math.min(MOST_VOLTS, Math.max(1, now + step))),
    isRaising,
    /** The fighter who is being followed. */
    isFollowing: (fighter: Contender) => saving.includes(fighter.id),
    isBusy: saving.length > 0,
    error,
    forgetError: () => complain(""),
    raise() {
      if (pick === null) return;
      const raiseOnce = () =>
        deeds.once({
          what: { pick, volts },
          before: live.record.get,
          look: live.look,
          // Only this waits for its turn in the fight: the same pressed again meanwhile is known to be under way.
          send: (raised) => live.change(() => raise(session, battle.id, raised.pick, raised.volts)),
          find: (now, before) =>
            now.fight.you_raised >= before.fight.you_raised + volts ? now : null,
          onDone() {
            setVolts((chosen) => (chosen === volts ? 1 : chosen));
            complain("");
          },
        });
      void save("raise", "Could not send", raiseOnce);
    },
    follow: ({ id, name }: Contender) =>
      void save(id, `Could not follow ${name}`, () =>
        live.change(async () => {
          await setFollowing(session, id, true);
          return withFollowed(live.record.get(), id);
        }),
      ),
  };
}

export type Raising = ReturnType<typeof useRaising>;
