import type { Session } from "../../services/http/session";
import { type AssistantMe, readMe } from "../assistant-client";
import { connectPaymentTexts, disablePaymentTexts, type PhoneAnswer } from "../phone/payment-texts";
import { connectCalendar, disableCalendar } from "../phone/phone-calendar";

interface PhoneSource {
  connect: (session: Session) => Promise<PhoneAnswer>;
  disable: (session: Session) => Promise<PhoneAnswer>;
  /** Whether the server has it on. */
  isOn: (me: AssistantMe) => boolean;
  /** What the user hears instead of a connection. */
  refusals: Partial<Record<PhoneAnswer, string>>;
  notRead: string;
  notTurnedOff: string;
}

/** What the assistant may read on the phone. */
export const PHONE_SOURCES = {
  texts: {
    connect: connectPaymentTexts,
    disable: disablePaymentTexts,
    isOn: (me) => me.sms_enabled,
    refusals: {
      denied: "Text access stays off until you allow it.",
      unavailable: "Texts can be read on the sideload Android app.",
    },
    notRead: "Could not read texts.",
    notTurnedOff: "Could not turn texts off.",
  },
  calendar: {
    connect: connectCalendar,
    disable: disableCalendar,
    isOn: (me) => me.calendar_enabled,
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
  if (answer === (on ? "ready" : "off")) return;
  // It may be off all the same, and only the answer be lost.
  if (!on && !(await readMe(session).then(source.isOn, () => true))) return;
  throw new Error(on ? (source.refusals[answer] ?? source.notRead) : source.notTurnedOff);
}
