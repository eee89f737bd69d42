import { useEffect, useEffectEvent, useRef } from "react";
import { answerOrAgain } from "../../services/answer-or-look";
import { createDeeds } from "../../services/deeds";
import type { Session } from "../../services/http/session";
import {
  type Fighter,
  type FighterRequest,
  loadOwnRequest,
  sendFighterRequest,
  verifyLift,
} from "../core/clients/fighters-client";
import { setFollowing } from "../core/clients/use-fighter-list";
import { useZoneSaves } from "../core/use-zone-saves";
import { claimKey } from "./request/claim-key";
import type { FighterForm } from "./request/use-fighter-form";
import type { FighterLists } from "./use-fighters";

const applications = createDeeds<FighterRequest | null, FighterRequest>();

/** Who asks once more keeps their request, with what they have sent last. */
const holds = (own: FighterRequest, form: FighterForm): boolean =>
  own.name === form.name &&
  own.email === form.email &&
  own.occupation === form.occupation &&
  own.description === form.description;

/** Tells whom the user follows since the last answer, or follows no more. */
function useFollowNews(fighters: readonly Fighter[], tell: (userId: string) => void): void {
  const shown = useRef(fighters);
  const hear = useEffectEvent((now: readonly Fighter[]) => {
    const before = new Map(shown.current.map((fighter) => [fighter.user_id, fighter.you_follow]));
    shown.current = now;
    for (const { user_id, you_follow } of now) {
      if (before.get(user_id) === !you_follow) tell(user_id);
    }
  });
  useEffect(() => hear(fighters), [fighters]);
}

/** What the user does about fighters: one thing at a time. */
export function useFighterActs(session: Session, staff: Session | null, lists: FighterLists) {
  const saves = useZoneSaves();
  const { save, about } = saves;

  // What has failed is done by now.
  useFollowNews(lists.fighters, (userId) => about(userId).complain(""));

  return {
    ...saves,

    toggleFollow: ({ user_id, you_follow }: Fighter) =>
      save(user_id, "Could not update the follow", () =>
        setFollowing(session, user_id, !you_follow),
      ),

    apply: (form: FighterForm, onApplied: () => void) =>
      save("form", "Could not send the request", async () => {
        const own = await applications(session).once({
          what: form,
          before: () => lists.own,
          look: () => loadOwnRequest(session),
          send: (filled) => sendFighterRequest(session, filled),
          find: (own) => (own && holds(own, form) ? own : null),
        });
        // Also for who is elsewhere by then: the form would wait there to be sent again.
        lists.showOwn(own);
        onApplied();
      }),

    verify:
      staff &&
      ((requestId: string, fightType: string) =>
        save(claimKey(requestId, fightType), "Could not verify that lift", async () => {
          await answerOrAgain(() => verifyLift(staff, requestId, fightType));
          await lists.reload();
        })),
  };
}
