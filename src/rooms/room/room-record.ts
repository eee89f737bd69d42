import { replaceEqualDeep } from "@tanstack/react-query";
import { createQueue } from "../../platform/queue";
import { createStore, type Store } from "../../platform/store";
import { answerOrLook } from "../../services/answer-or-look";
import { isShutOut } from "../../services/http/api-error";
import { hasEnded } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
import type { RoomDetail } from "../../services/rooms/room-records";
import { getRoom } from "../../services/rooms/rooms-client";
import { markRoomsChanged } from "../../services/server-data/changes";
import { untilReached } from "../../services/server-data/until-reached";

/**
 * A room as the server last told it. Whatever is asked for or changed in a room is answered with all of it:
 * so changes take turns, and what was asked for before one of them tells nothing after it.
 */
export interface RoomRecord {
  /** Null until it has come, and once the user is in the room no more. */
  room: Pick<Store<RoomDetail | null>, "get" | "subscribe">;
  /** Asks for the room anew. */
  load: () => Promise<RoomDetail>;
  /** The same for who has no use for a failure: what shows stays until the server can be reached. */
  refresh: () => void;
  /**
   * Changes the room in its turn, and shows the answer.
   *
   * @param isDone tells by the room itself, when no answer says whether the change was made
   */
  change: (make: () => Promise<RoomDetail>, isDone: IsDone) => Promise<RoomDetail>;
  /** Does something in the room that is answered without it; nothing when only the room tells that it is done. */
  act: <Answer>(deed: () => Promise<Answer>, isDone: IsDone) => Promise<Answer | undefined>;
}

/** A room names only the first of its people and saves: of others their lists tell. */
type IsDone = (room: RoomDetail) => boolean | Promise<boolean>;

/** One for each room, however often it is open, and also for what is still on its way when it is left. */
export const roomRecord = keptByAccount(createRoomRecord);

function createRoomRecord(session: Session, roomId: string): RoomRecord {
  const room = createStore<RoomDetail | null>(null);
  /** What is the same as before stays one and the same: then nothing is drawn. */
  const show = (told: RoomDetail) => room.set(replaceEqualDeep(room.get(), told));
  const ask = () => getRoom(session, roomId);

  /** How many changes were begun, and how many of them have ended. */
  let changes = 0;
  let changed = 0;
  const changeInTurn = createQueue();
  const loadInTurn = createQueue();
  let nextLoad: Promise<RoomDetail> | null = null;

  async function loadNow(): Promise<RoomDetail> {
    while (changed < changes) await changeInTurn(async () => {});
    const before = changes;
    try {
      const told = await ask();
      if (changes > before) return loadNow();
      show(told);
      return told;
    } catch (failure) {
      if (isShutOut(failure)) {
        room.set(null);
        // They still name it.
        markRoomsChanged(session.deviceKey);
      }
      throw failure;
    }
  }

  /** The answer to a deed; when it is lost, the room tells whether the server has acted. */
  const settled = <Answer, Told>(
    deed: () => Promise<Answer>,
    isDone: IsDone,
    answerOf: (now: RoomDetail) => Told,
  ) =>
    answerOrLook(deed, async () => {
      const now = await ask();
      return (await isDone(now)) ? answerOf(now) : null;
    }).catch((failure: unknown) => {
      // Who knows what the server has made of it? And what it refuses was offered by an old record.
      record.refresh();
      throw failure;
    });

  const record: RoomRecord = {
    room,
    load() {
      nextLoad ??= loadInTurn(() => {
        nextLoad = null;
        return loadNow();
      });
      return nextLoad;
    },
    refresh: () => void untilReached(record.load, () => !hasEnded(session)).catch(() => {}),
    change(make, isDone) {
      changes += 1;
      return changeInTurn(async () => {
        try {
          const told = await settled(make, isDone, (now) => now);
          show(told);
          return told;
        } finally {
          changed += 1;
        }
      });
    },
    async act(deed, isDone) {
      const answer = await settled(deed, isDone, () => undefined);
      record.refresh();
      return answer;
    },
  };
  return record;
}
