import { path } from "../../services/http/path";
import { id, listOf, oneOf, record, recordReader, text } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import { askZone } from "../core/ask-zone";

const readBattle = recordReader({
  id,
  /** The lift that is counted. */
  fight_type: (sent) => text(sent) || "squat",
  status: oneOf("open", "ended"),
  /** When it begins, as the server writes times. */
  starts_at: text,
  challenger_name: text,
  opponent_name: text,
});
export type Battle = ReturnType<typeof readBattle>;

/** The fights that the user may watch, from those of the last hours to those of the next days. */
export const listBattles = (session: Session) =>
  askZone(session, "GET", path`/api/v1/battlezone/battles/`, (sent) =>
    listOf(readBattle)(record(sent).battles),
  );
