import { createMakings } from "../../services/makings";
import type { RoomComment, RoomPost } from "../../services/rooms/room-records";
import { createSayings } from "../../services/sayings";

/** The answer may leave out which message it was. */
type Answer = { id: string } | undefined;

/** What the user says in a room: texts, and finds by their ids. */
export const roomSayings = createSayings(createMakings<RoomPost, Answer>());

/** The same in reply to a post. */
export const replySayings = createSayings(createMakings<RoomComment, Answer>());

/** Whether the user has said this text in a message, or shown the find of this id. */
export const says =
  (said: string) =>
  ({ mine, body, save }: RoomComment & { save?: { id?: string } }): boolean =>
    mine && (save?.id ?? body.trim()) === said;
