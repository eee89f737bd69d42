import { type Path, query } from "../../../services/http/path";
import { id, recordReader, written } from "../../../services/http/record-reader";
import { amount, textOr } from "./zone-readers";

/** A line of a live chat; `usual` stands for those without a name. */
export const readChatLine = (usual: string) =>
  recordReader({
    /** Rises from line to line. */
    id: (sent) => amount(id(sent)),
    user_id: written(),
    display_name: textOr(usual),
    text: textOr(""),
  });
export type ChatLine = ReturnType<ReturnType<typeof readChatLine>>;

/** Which lines of a chat are asked for: those after one, those before one, or the newest. */
export interface ChatPart {
  after?: number;
  before?: number;
}

const idQuery = (id = 0) => (id > 0 ? String(id) : "");

export const chatQuery = ({ after, before }: ChatPart): Path =>
  query({ after_id: idQuery(after), before_id: idQuery(before) });
