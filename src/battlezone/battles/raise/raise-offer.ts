import type { Battle } from "../../core/clients/battles-client";

export interface Contender {
  id: string;
  name: string;
  /** The volts that everybody has raised on them. */
  raised: number;
  isFollowed: boolean;
  isYou: boolean;
}

/** What the user can do for the fighters of a battle, as it stands. */
export function raiseOffer({ fight, ...battle }: Battle) {
  const fighters: Contender[] = [
    {
      id: battle.challenger_id,
      name: battle.challenger_name,
      raised: fight.challenger_raised,
      isFollowed: fight.you_follow_challenger,
      isYou: fight.you_side === "challenger",
    },
    {
      id: battle.opponent_id,
      name: battle.opponent_name,
      raised: fight.opponent_raised,
      isFollowed: fight.you_follow_opponent,
      isYou: fight.you_side === "opponent",
    },
  ];
  const isLive = fight.raising_open && fight.phase === "live";
  return {
    fighters,
    /** Only on whom the user follows. */
    toRaiseOn: fighters.filter(({ isFollowed }) => isLive && isFollowed),
    /** Nobody follows themself. */
    toFollow: fighters.filter(
      ({ isFollowed, isYou }) => fight.raising_open && !isFollowed && !isYou,
    ),
    /** Volts are taken, but the user follows neither fighter. */
    isStranger: isLive && !fighters.some(({ isFollowed }) => isFollowed),
  };
}

/** A battle once the user has followed one of its fighters: a read may not know of that yet. */
export const withFollowed = ({ fight, ...battle }: Battle, fighterId: string): Battle => ({
  ...battle,
  fight: {
    ...fight,
    you_follow_challenger: fight.you_follow_challenger || fighterId === battle.challenger_id,
    you_follow_opponent: fight.you_follow_opponent || fighterId === battle.opponent_id,
  },
});
