import { path } from "../../services/http/path";
import { count, flag, id, listAnswer, recordReader, text } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import { askZone } from "../core/ask-zone";

const readFighter = recordReader({
  user_id: id,
  name: text,
  occupation: text,
  location: text,
  is_you: flag,
  /** How many they have fought. */
  fights: (sent) => Math.floor(count(sent)),
});
export type Fighter = ReturnType<typeof readFighter>;

/** Everybody whose squats are verified. */
export const listFighters = (session: Session) =>
  askZone(session, "GET", path`/api/v1/battlezone/fighters/`, listAnswer(readFighter));
