import type { Account } from "../accounts";
import type { World } from "../world";

/** What the user asks, and what an answer can draw on. */
export interface Question {
  text: string;
  /** Where the user is, "" when the app doesn't say. */
  place: string;
  world: World;
  account: Account;
}

/** A text that a tap sends, or puts into the message field. */
export interface Chip {
  label: string;
  send?: string;
  fill?: string;
}

/** A mail that waits for the user's word. Its text is the answer's draft. */
export interface StagedMail {
  status: "pending" | "sent";
  /** The name of whom it goes to. */
  to: string;
  address: string;
  subject: string;
}

export interface StagedEvent {
  title: string;
  starts_at: string;
  ends_at?: string;
  all_day: boolean;
  location?: string;
  status: "pending" | "added";
}

export interface Answer {
  body: string;
  draft?: string;
  /** Of what was saved to the library. */
  note_id?: string;
  clone_offer?: boolean;
  suggestions?: Chip[];
  pending_mail?: StagedMail;
  pending_event?: StagedEvent;
}

/** Answers the questions that it knows about, and leaves the others. */
export type Answerer = (question: Question) => Answer | null;
