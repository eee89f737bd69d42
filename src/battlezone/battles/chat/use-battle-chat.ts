import type { Session } from "../../../services/http/session";
import { useLiveChat } from "../../core/chat/use-live-chat";
import { listBattleChat, sendBattleChat } from "../../core/clients/battles-client";

/** What is said in a fight. */
export const useBattleChat = (
  session: Session,
  battleId: string,
  youId: string | undefined,
  isOpen: boolean,
) =>
  useLiveChat({
    session,
    chat: ["battle chat", battleId],
    youId,
    isOpen,
    list: (part) => listBattleChat(session, battleId, part),
    say: (words) => sendBattleChat(session, battleId, words),
  });
