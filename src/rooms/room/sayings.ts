import { createMakings } from "../../services/makings";
import type { RoomPost } from "../../services/rooms/room-records";
import { createSayings } from "../../services/sayings";

interface Message {
  id: string;
  mine: boolean;
  body: string;
  save?: { id?: string; title: string };
}

/** What the user says in a room, or in reply to a post; finds by their ids. */
export const sayings = createSayings<RoomPost>()(
  createMakings<Message, { id: string } | undefined>(),
);

/** Whether the user has said this text in a message, or shown the find of this id. */
export const says =
  (said: string) =>
  ({ mine, body, save }: Message): boolean =>
    mine && (save?.id ?? body.trim()) === said;
