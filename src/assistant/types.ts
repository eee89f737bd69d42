/** One thing that a reply speaks of. */
export type ReplyCard = {
  title: string;
  detail: string;
  /** A web address, or an in-app link that begins with "kiru://". */
  url?: string;
  /** "find:" and a find's id, "portrait:" and a contact thread's id, or a picture's web address. */
  image?: string;
  /** A date as people read it: "12 March 2025". */
  when?: string;
};

export type ReplyStat = { value: string; label: string };

/** How one reply is shown. An intro may be empty. */
export type ReplyFace =
  | { kind: "text"; body: string }
  | { kind: "bullets"; intro: string; lines: string[] }
  | { kind: "rail" | "rows"; intro: string; cards: ReplyCard[]; notes: string[] }
  | { kind: "stats"; intro: string; stats: ReplyStat[]; rows: ReplyCard[]; notes: string[] };

/** Roughly where the user is, for questions about what is near. */
export interface AssistantPlace {
  /** The name of the area. */
  place?: string;
  latitude?: number;
  longitude?: number;
}

/** A text message about a payment or a delivery. */
export interface LedgerText {
  /** Tells the message apart from all others. */
  fingerprint: string;
  sender: string;
  body: string;
  received_at: string;
}

/** An event out of the phone's calendar. */
export interface PhoneEvent {
  fingerprint: string;
  title: string;
  location: string;
  starts_at: string;
  ends_at: string;
  all_day: boolean;
}
