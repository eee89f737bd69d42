/*
 * Supplies the letters that `mailboxOf` turns into an inbox: one list that goes to every account,
 * and one keyed by account, in which only `ASHA` has an entry. A letter carries an age instead of
 * a date, and the mailbox subtracts it from the clock's start, so the letters look equally fresh
 * whenever a world begins. Both lists are merged and sorted by age there, so a new letter can
 * stand anywhere in its array.
 */
import { ASHA } from "../accounts.seeds";
import { DAY, HOUR, MINUTE } from "../clock";

interface SeededLetter {
  from: string;
  address: string;
  subject: string;
  text: string;
  /**
   * Counted back from the clock's start, so larger is older: in the inbox of `ASHA` the letter of
   * 50 minutes comes first and the one of 3 days last.
   */
  age: number;
  /**
   * Left out, it becomes false in the mailbox, and the letter counts as unread.
   */
  isRead?: boolean;
}

/** What waits in everybody's mailbox. */
export const LETTERS: SeededLetter[] = [
  {
    from: "Kagaz Art",
    address: "orders@kagaz.example",
    subject: "Your gouache set is on its way",
    // Plain letters break their long lines, also within an address.
    text: `Your order has left our shop. Follow it here:
https://kagaz.example/track/8841
/gouache-set?from=letter

Keep the tubes away from the sun.`,
    age: 5 * HOUR,
  },
  {
    from: "Daily Basket",
    address: "hello@dailybasket.example",
    subject: "Leave the bags at the door?",
    text: "We now deliver until ten in the evening. Tell us where the bags should stand.",
    age: 2 * DAY,
    isRead: true,
  },
  {
    from: "City Library",
    address: "desk@citylibrary.example",
    subject: "Two books are due on Saturday",
    text: "You can keep them for two more weeks: reply with the word KEEP.",
    age: 3 * DAY,
  },
];

/** What friends and colleagues have written, by account. */
export const PERSONAL_LETTERS: Record<string, SeededLetter[]> = {
  [ASHA]: [
    {
      from: "Leena Thomas",
      address: "leena@redpen.example",
      subject: "Pages 27 to 32",
      text: `Dear Asha,

The fern is wonderful. Could the window on the last spread carry more light? I would love to see it by Thursday evening.

Leena`,
      age: 50 * MINUTE,
    },
    {
      from: "Kabir Sethi",
      address: "kabir@longwayround.example",
      subject: "Hampi: the packing list",
      text: "Torch, hat, two bottles of water each. I carry the maps, you carry the snacks.",
      age: 9 * HOUR,
      isRead: true,
    },
    {
      from: "Meher Irani",
      address: "meher@roundish.example",
      subject: "Kiln day moves to Tuesday",
      text: "The kiln needs a rest. Your bowl doesn't mind, and I hope you don't either.",
      age: DAY + 4 * HOUR,
      isRead: true,
    },
  ],
};
