import type { FighterRequest } from "../../core/clients/fighters-client";
import { liftWord } from "../../core/lifts";
import { joinWords } from "./join-words";

type Claims = Pick<FighterRequest, "fight_types">;

const NO_CLAIM = "No fight types on this request.";

/** "Claims squats and lunges." */
export const claimLine = ({ fight_types }: Claims): string =>
  fight_types.length === 0
    ? NO_CLAIM
    : `Claims ${joinWords(fight_types.map(({ fight_type }) => liftWord(fight_type)))}.`;

/** How each lift stands that somebody has claimed. */
export const statusLines = ({ fight_types }: Claims): string[] =>
  fight_types.length === 0
    ? [NO_CLAIM]
    : fight_types.map(({ fight_type, verified }) => {
        const word = liftWord(fight_type);
        return verified
          ? `Verified for ${word}.`
          : `${word.charAt(0).toUpperCase()}${word.slice(1)} are waiting on staff.`;
      });
