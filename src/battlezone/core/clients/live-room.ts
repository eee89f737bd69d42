import { recordReader, written } from "../../../services/http/record-reader";
import { set, textOr } from "./zone-readers";

/** What lets the user into a live video room. */
export const readLiveRoomToken = recordReader({
  token: textOr(""),
  /** Of the live video server. */
  url: textOr(""),
  /** The user's name in the room. */
  identity: textOr(""),
  can_publish: set,
  is_host: set,
  is_speaker: set,
});
export type LiveRoomToken = ReturnType<typeof readLiveRoomToken>;

/** Somebody in a live video room; `usual` stands for those without a name. */
export const readPerson = (usual: string) =>
  recordReader({
    user_id: written(),
    display_name: textOr(usual),
    /** Their name in the live video room. */
    identity: textOr(""),
    is_host: set,
    is_speaker: set,
    is_you: set,
  });
