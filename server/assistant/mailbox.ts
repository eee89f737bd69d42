import { accountStateOf } from "../accounts";
import { isoTime } from "../clock";
import { LETTERS, PERSONAL_LETTERS } from "./letters.seeds";

export interface Letter {
  from: string;
  address: string;
  subject: string;
  text: string;
  received_at: string;
  isRead: boolean;
}

/** The Gmail account that the user has let the assistant read. */
interface Mailbox {
  /** Its address; "" until it is connected. */
  address: string;
  /** The latest first. */
  inbox: Letter[];
}

/** Setting `address` connects the mailbox. Its letters wait there all the time. */
export const mailboxOf = accountStateOf(({ id }, world): Mailbox => {
  const letters = [...(PERSONAL_LETTERS[id] ?? []), ...LETTERS].sort((a, b) => a.age - b.age);
  return {
    address: "",
    inbox: letters.map(({ age, isRead = false, ...letter }) => ({
      ...letter,
      received_at: isoTime(world.clock.startedAt - age),
      isRead,
    })),
  };
});
