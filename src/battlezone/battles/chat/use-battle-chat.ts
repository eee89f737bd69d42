import { useRef, useState } from "react";
import { draftAt } from "../../../services/drafts";
import type { Session } from "../../../services/http/session";
import { useSave } from "../../../services/use-save";
import type { TellThread } from "../../../ui/use-thread-scroll";
import { listBattleChat, sendBattleChat } from "../../core/battles-client";
import {
  applyNewer,
  applyOlder,
  CHAT_PAGE_SIZE,
  type ChatWindow,
  EMPTY_CHAT,
  mergeById,
  withoutOldest,
} from "../../core/chat-window";
import type { LiveRecord } from "../../core/live/live-record";
import { useLiveRecord } from "../../core/live/use-live-record";

const PAUSE_MS = 2000;

export type BattleChatState = ReturnType<typeof useBattleChat>;

/** What is said in a fight, as long as its chat shows. All of it is merged by id, whichever comes first. */
export function useBattleChat(session: Session, battleId: string) {
  const [isLoading, setLoading] = useState(true);
  const isLoadingOlder = useRef(false);
  const isReadingBack = useRef(false);
  const { isSaving, error, save } = useSave("Could not send");

  const live: LiveRecord<ChatWindow> & { value: ChatWindow } = useLiveRecord(
    EMPTY_CHAT,
    readNewer,
    () => PAUSE_MS,
  );
  const { record } = live;

  async function readNewer(): Promise<ChatWindow> {
    try {
      let isBehind: boolean;
      do {
        const { after } = record.get();
        const lines = await listBattleChat(session, battleId, { after });
        const chat = applyNewer(record.get(), lines);
        const keepsAll = isReadingBack.current || isLoadingOlder.current;
        record.set(keepsAll ? chat : withoutOldest(chat));
        // Whoever comes back to a busy chat has more than one page to catch up with.
        isBehind = after > 0 && chat.after > after && lines.length >= CHAT_PAGE_SIZE;
      } while (isBehind);
    } finally {
      setLoading(false);
    }
    return record.get();
  }

  const place = [session.deviceKey, "battle chat", battleId] as const;

  return {
    lines: live.value.lines,
    isLoading: isLoading && live.value.lines.length === 0,
    isSending: isSaving,
    error,
    /** Where what the user writes is kept. */
    place,
    async loadOlder(tell: TellThread): Promise<void> {
      const { lines: held, older } = record.get();
      if (!held[0] || !older || isLoadingOlder.current) return;
      isLoadingOlder.current = true;
      try {
        const lines = await listBattleChat(session, battleId, { before: held[0].id });
        if (lines.length > 0) tell({ kind: "older posts added" });
        record.set(applyOlder(record.get(), lines));
      } catch {
        tell({ kind: "older posts failed" });
      }
      isLoadingOlder.current = false;
    },
    /** Only then the older lines are kept: an evening's chat is long. */
    setReadingBack(isReading: boolean): void {
      isReadingBack.current = isReading;
    },
    send(): void {
      const draft = draftAt(...place);
      const words = draft.get().trim();
      if (!words) return;
      void save(() =>
        live.save(async () => {
          const line = await sendBattleChat(session, battleId, words);
          draft.sent(words);
          record.change({ lines: mergeById(record.get().lines, [line]) });
          return record.get();
        }),
      );
    },
  };
}
