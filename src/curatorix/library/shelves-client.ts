import { askFinds } from "../../services/finds/ask-finds";
import { encoded, path } from "../../services/http/path";
import { nothing } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";

// A shelf is known by its name.
const SHELVES = path`/api/v1/finds/shelves`;

export const createShelf = (session: Session, name: string) =>
  askFinds(session, "POST", SHELVES, nothing, { body: { name } });

export const renameShelf = (session: Session, name: string, newName: string) =>
  askFinds(session, "PATCH", SHELVES, nothing, { body: { name, new_name: newName } });

export const deleteShelf = (session: Session, name: string) =>
  askFinds(session, "DELETE", path`${SHELVES}?name=${encoded(name)}`, nothing);

export const setShelfFriendVisibility = (session: Session, shelfName: string, visible: boolean) =>
  askFinds(session, "POST", path`${SHELVES}/friend-visibility`, nothing, {
    body: { shelf_name: shelfName, visible },
  });
