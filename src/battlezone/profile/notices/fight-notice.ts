import { fightLabel } from "../../core/lifts";
import type { BookingRequest } from "../booking/bookings-client";

/** What can be done about a challenge or a booked fight. */
export interface NoticeAction {
  kind: "accept" | "counter" | "decline" | "withdraw" | "pick" | "reject";
  label: string;
  /** What a screen reader says. */
  spoken: string;
  /** The start that is picked. */
  start?: string;
}

/** One challenge, booked fight or result, as its card on the profile tells it. */
export interface FightNotice {
  /** Of the request, the booked block or the battle. */
  id: string;
  /** What an answer goes to; "" where there is nothing to answer. */
  requestId: string;
  /** How it stands, in a word or two. */
  status: string;
  /** It is the user's turn, or the fight is still to come. */
  isLive: boolean;
  title: string;
  line: string;
  /** The other fighter. */
  name: string;
  lift: string;
  minutes: number;
  time: { label: string; value: string };
  actions: NoticeAction[];
}

/** What runs while an action does: no two actions of all notices share it. */
export const actionKey = (noticeId: string, { kind, start = "" }: NoticeAction): string =>
  `${kind}:${noticeId}:${start}`;

export const fightFacts = ({
  fight_type,
  length_minutes,
}: Pick<BookingRequest, "fight_type" | "length_minutes">) => ({
  lift: fightLabel(fight_type),
  minutes: length_minutes,
});
