import { answerOrLook } from "../../../services/answer-or-look";
import type { Session } from "../../../services/http/session";
import { changeAnswer, type ServerKey } from "../../../services/server-data/changes";
import { useAnswer } from "../../../services/server-data/use-answer";
import { type Fighter, followFighter, listFighters, unfollowFighter } from "./fighters-client";

const keyOf = ({ deviceKey }: Session): ServerKey => [deviceKey, "fighters"];

/** Everybody whose squats are verified: all who list them go by one answer. */
export const useFighterList = (session: Session) =>
  useAnswer({
    queryKey: keyOf(session),
    ask: () => listFighters(session),
    failed: "Could not load fighters",
  });

/** Shows what the server has just told of a fighter, wherever they are listed. */
export const showFighter = (session: Session, userId: string, told: Partial<Fighter>): void =>
  changeAnswer<Fighter[]>(keyOf(session), (fighters) =>
    fighters.map((fighter) => (fighter.user_id === userId ? { ...fighter, ...told } : fighter)),
  );

/** Follows a fighter, or does so no more. */
export async function setFollowing(
  session: Session,
  userId: string,
  follows: boolean,
): Promise<Fighter> {
  const fighter = await answerOrLook(
    () => (follows ? followFighter : unfollowFighter)(session, userId),
    async () => {
      const now = (await listFighters(session)).find(({ user_id }) => user_id === userId);
      return now?.you_follow === follows ? now : null;
    },
  );
  showFighter(session, userId, fighter);
  return fighter;
}
