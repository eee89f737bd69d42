import type { Session } from "../../../services/http/session";
import { type ChatSource, useLiveChat } from "../../core/chat/use-live-chat";
import { listBattleChat, sendBattleChat } from "../../core/clients/battles-client";

/** What is said in a fight. */
export const useBattleChat = (
  session: Session,
  battleId: string,
  you: ChatSource["you"],
  isOpen: boolean,
) =>
  useLiveChat({
    session,
    chat: ["battle chat", battleId],
    you,
    isOpen,
    list: (part) => listBattleChat(session, battleId, part),
    say: (words) => sendBattleChat(session, battleId, words),
  });
