import type { Find } from "../../services/finds/find";
import type { Session } from "../../services/http/session";

/** The room that the user is about to make. It lasts while the rooms are open, on whatever page. */
export interface NewRoom {
  name: string;
  /** Adds what was chosen in the library to what is picked already. */
  addFinds: (finds: readonly Find[]) => void;
  /** Begins with empty fields. */
  clear: () => void;
}

/** Not built yet. With a tag, the server proposes a name and finds. */
export function useNewRoom(_session: Session, _tag: string | undefined): NewRoom {
  return { name: "", addFinds: () => {}, clear: () => {} };
}
