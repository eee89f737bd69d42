import { useMemo, useRef, useState } from "react";
import { useStore } from "../../../platform/store";
import { createDeeds } from "../../../services/deeds";
import { draftAt, useOnItsWay } from "../../../services/drafts";
import type { Session } from "../../../services/http/session";
import { createSayings } from "../../../services/sayings";
import { useSave } from "../../../services/use-save";
import { useTalkAnnounced } from "../../../ui/use-announced";
import {
  applyNewer,
  applyOlder,
  applySaid,
  CHAT_PAGE_SIZE,
  type ChatWindow,
  EMPTY_CHAT,
  withoutOldest,
} from "../chat-window";
import type { ChatLine, ChatPart } from "../clients/chat-lines";
import type { LiveRecord } from "../live/live-record";
import { useLiveRecord } from "../live/use-live-record";
import { linesSince, ownLine } from "./own-line";

const PAUSE_MS = 2000;

/** A chat on the server. */
export interface ChatSource {
  session: Session;
  /** Which one it is. */
  chat: readonly string[];
  /** Missing for who isn't among those who speak there. */
  you: Pick<ChatLine, "user_id" | "display_name"> | undefined;
  /** Nothing is said there any more. */
  isOver?: boolean;
  /** All of it is open in a dialog of its own. */
  isOpen?: boolean;
  list: (part: ChatPart) => Promise<readonly ChatLine[]>;
  say: (words: string) => Promise<ChatLine>;
}

export type LiveChat = ReturnType<typeof useLiveChat>;

const sayings = createSayings(createDeeds<readonly ChatLine[], ChatLine>());

/** What is said in a live room, as long as it shows. All of it is merged by id, whichever comes first. */
export function useLiveChat(source: ChatSource) {
  const { session, chat, you, isOver = false, isOpen = false, list, say } = source;
  /** Where what the user writes is kept. */
  const draftKey: Parameters<typeof draftAt> = [session.deviceKey, ...chat];
  const isLoadingOlder = useRef(false);
  const isReadingBack = useRef(false);
  /** An empty chat is known, too, once it was read. */
  const [isKnown, setKnown] = useState(false);
  const { error, complain, save } = useSave("Could not send");
  const saying = sayings(session, ...chat);

  const live: LiveRecord<ChatWindow> & { value: ChatWindow } = useLiveRecord(
    EMPTY_CHAT,
    readNewer,
    () => (isOver ? null : PAUSE_MS),
  );
  const { record } = live;

  async function readNewer(): Promise<ChatWindow> {
    // What the user said here the last time may lie further up than what is read first.
    if (!record.get().opened) await saying.settle();
    let isBehind: boolean;
    do {
      const { after } = record.get();
      const lines = await saying.read(
        () => list({ after }),
        (told) => told,
      );
      const chat = applyNewer(record.get(), lines);
      const keepsAll = isReadingBack.current || isLoadingOlder.current;
      record.set(keepsAll ? chat : withoutOldest(chat));
      setKnown(true);
      // Whoever comes back to a busy chat has more than one page to catch up with.
      isBehind = after > 0 && chat.after > after && lines.length >= CHAT_PAGE_SIZE;
    } while (isBehind);
    return record.get();
  }

  const said = useStore(saying.said);
  const { lines } = useMemo(() => said.reduce(applySaid, live.value), [live.value, said]);
  const onItsWay = useOnItsWay(...draftKey);
  const { user_id = "", display_name = "You" } = you ?? {};
  const withSent = useMemo(() => {
    const sent = { id: 0, user_id, display_name, text: onItsWay, onItsWay };
    return onItsWay ? [...lines, sent] : lines;
  }, [lines, onItsWay, user_id, display_name]);
  const hasFailed = useStore(live.failure) !== null;
  useTalkAnnounced(
    isKnown ? lines : null,
    (line) => (line.user_id === you?.user_id ? "" : `${line.display_name}. ${line.text}`),
    isOpen,
  );

  return {
    /** The newest may still be on its way. */
    lines: withSent,
    isLoading: !isKnown && !hasFailed && lines.length === 0,
    error,
    draftKey,
    async loadOlder(onFailed: () => void): Promise<void> {
      const { lines: held, older } = record.get();
      if (!held[0] || !older || isLoadingOlder.current) return;
      isLoadingOlder.current = true;
      try {
        const lines = await list({ before: held[0].id });
        record.set(applyOlder(record.get(), lines));
      } catch {
        onFailed();
      }
      isLoadingOlder.current = false;
    },
    /** Only then the older lines are kept: an evening's chat is long. */
    setReadingBack(isReading: boolean): void {
      isReadingBack.current = isReading;
    },
    send(): void {
      const draft = draftAt(...draftKey);
      if (!draft.get().trim()) return;
      const send = () =>
        saying.send(draft, (words, { once }) =>
          live.change(async () => {
            const line = await once({
              what: words,
              before() {
                const { lines } = record.get();
                return isKnown || lines.length > 0 ? lines : undefined;
              },
              look: (before) => linesSince(list, before),
              send: say,
              find: (now, before) => ownLine(now, before, words, you?.user_id),
              onDone(line) {
                saying.add(line);
                draft.sent(words);
                complain("");
              },
            });
            return applySaid(record.get(), line);
          }),
        );
      void save(send);
    },
  };
}
