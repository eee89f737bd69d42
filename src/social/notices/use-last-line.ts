import { createQueue } from "../../platform/queue";
import type { Session } from "../../services/http/session";
import { fetchLastMessage } from "../../services/rooms/last-message";
import { useAnswer } from "../../services/server-data/use-answer";
import { type NoticeItem, roomItem } from "./notice-item";
import { timeOf } from "./room-news";

/** So many rooms are looked up at a time: each takes up to two calls to the server. */
const lanes = Array.from({ length: 4 }, () => createQueue());
let turns = 0;
const inTurn = <T>(job: () => Promise<T>) => lanes[turns++ % lanes.length](job);

/** What has happened in a room is told by its last line, once that is known. Others stay as they are. */
export function useLastLine(session: Session, item: NoticeItem): NoticeItem {
  const news = item.from === "room" ? item.news : null;
  const roomId = news?.roomId ?? "";
  const { answer } = useAnswer({
    queryKey: [session.deviceKey, "last line", roomId],
    ask: () => inTurn(() => fetchLastMessage(session, roomId)),
    enabled: roomId !== "",
    // A newer notice stands for a newer message.
    reloadToken: timeOf(item.at),
    failed: "Could not load the last message",
  });
  return news && answer ? roomItem(news, answer.line) : item;
}
