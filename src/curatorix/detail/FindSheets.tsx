import { collectionOf } from "../../services/find-media/collection-of";
import type { SingleFind } from "../../services/finds/find";
import type { Session } from "../../services/http/session";
import { MoveCloneSheet, type MoveCloneSheetProps } from "../sheets/MoveCloneSheet";
import { PublishToRoomSheet } from "../sheets/PublishToRoomSheet";
import { ShareToFriendSheet } from "../sheets/ShareToFriendSheet";

/** "shelf" goes straight to the choice of a shelf, without the other actions. */
export type FindSheet = "actions" | "shelf" | "publish" | "friend";

interface FindSheetsProps extends Session, Pick<MoveCloneSheetProps, "shelves"> {
  find: SingleFind;
  open: FindSheet | null;
  onClose: () => void;
  onMoved: MoveCloneSheetProps["onDone"];
}

/** The sheets over the page of the user's own find. */
export function FindSheets({ find, open, shelves, onClose, onMoved, ...session }: FindSheetsProps) {
  const sheet = { ...session, findId: find.id, onClose };
  return (
    <>
      <MoveCloneSheet
        {...sheet}
        visible={open === "actions" || open === "shelf"}
        mode={open === "shelf" ? "move" : undefined}
        currentShelf={collectionOf(find)}
        shelves={shelves}
        onDone={onMoved}
      />
      <PublishToRoomSheet {...sheet} visible={open === "publish"} onDone={onClose} />
      <ShareToFriendSheet {...sheet} visible={open === "friend"} onDone={onClose} />
    </>
  );
}
