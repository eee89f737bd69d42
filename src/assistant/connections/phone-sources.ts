import { inDoubt } from "../../services/doubts";
import { keepConsent, type Private } from "../../services/grants/consents";
import type { Session } from "../../services/http/session";
import { type AssistantMe, readMe } from "../assistant-client";
import {
  canSendTexts,
  connectPaymentTexts,
  disablePaymentTexts,
  type PhoneAnswer,
  textUploads,
} from "../phone/payment-texts";
import {
  calendarUploads,
  canSendCalendar,
  connectCalendar,
  disableCalendar,
} from "../phone/phone-calendar";
import type { createUploads } from "../phone/uploads";
import { hearConnected } from "./connected";

export interface PhoneSource {
  what: Private;
  connect: (session: Session) => Promise<PhoneAnswer>;
  disable: (session: Session) => Promise<PhoneAnswer>;
  uploads: ReturnType<typeof createUploads>;
  canSend: () => Promise<boolean>;
  /** Tells whether the server has it on. */
  flag: keyof AssistantMe & `${string}_enabled`;
  /** What the user hears instead of a connection. */
  refusals: Partial<Record<PhoneAnswer, string>>;
  notRead: string;
  notTurnedOff: string;
}

/** What the assistant may read on the phone. */
export const PHONE_SOURCES = {
  texts: {
    what: "texts",
    connect: connectPaymentTexts,
    disable: disablePaymentTexts,
    uploads: textUploads,
    canSend: canSendTexts,
    flag: "sms_enabled",
    refusals: {
      denied: "Text access stays off until you allow it.",
      unavailable: "Texts can be read on the sideload Android app.",
    },
    notRead: "Could not read texts.",
    notTurnedOff: "Could not turn texts off.",
  },
  calendar: {
    what: "calendar",
    connect: connectCalendar,
    disable: disableCalendar,
    uploads: calendarUploads,
    canSend: canSendCalendar,
    flag: "calendar_enabled",
    refusals: {
      denied: "Calendar access stays off until you allow it.",
      unavailable: "Calendar can be read on the phone.",
    },
    notRead: "Could not read the calendar.",
    notTurnedOff: "Could not turn the calendar off.",
  },
} satisfies Record<string, PhoneSource>;

/** Turns a source on or off. Where that doesn't work it fails with the words for the user. */
export async function turnSource(
  on: boolean,
  source: PhoneSource,
  session: Session,
): Promise<void> {
  const answer = await (on ? source.connect : source.disable)(session);
  if (answer === (on ? "ready" : "off")) return hearConnected(session, { [source.flag]: on });
  const failure = new Error(on ? (source.refusals[answer] ?? source.notRead) : source.notTurnedOff);
  if (answer !== "failed") throw failure;
  // Only the answer may be lost.
  const isTurned = async () => (await readMe(session))[source.flag] === on;
  const isKnown = await isTurned().catch(() => null);
  if (isKnown && !on) return;
  // What stays on goes on being sent.
  if (!on) {
    source.uploads.turn(true, session);
    await keepConsent(session, source.what, true);
  }
  throw isKnown === null ? inDoubt(failure, isTurned) : failure;
}
