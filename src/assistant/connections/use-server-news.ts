import { useEffect, useEffectEvent } from "react";
import { onReturn } from "../../platform/app-life/app-return";
import { untilReadsKnow } from "../../services/http/just-told";
import type { Session } from "../../services/http/session";
import { pauseAfter } from "../../services/server-data/pause-after";
import { type AssistantBudget, type AssistantMe, watchBudget } from "../assistant-client";
import { refreshPaymentTexts } from "../phone/payment-texts";
import { refreshCalendar } from "../phone/phone-calendar";
import { type Connected, readConnected } from "./connected";
import { PHONE_SOURCES, type PhoneSource } from "./phone-sources";

/** Gives an answer only while the assistant is open; otherwise what has waited for it ends there. */
type WhileOpen = <Answer>(answer: Promise<Answer>) => Promise<Answer>;

interface ServerNewsOptions {
  session: Session;
  connected: Connected;
  /** The task that is open now. */
  threadId: () => string;
  tellNotice: (budget: AssistantBudget) => Promise<void>;
}

/**
 * Asks the server what is connected, and brings it up to date with the phone: when the assistant opens,
 * and when the user comes back to the app. What fails waits for the next time, unless nothing is known.
 */
export function useServerNews(options: ServerNewsOptions): void {
  const { session, connected, threadId, tellNotice } = options;
  const { state } = connected;

  /** Whether the phone sends from a source: the server wants it, and the phone may. */
  const sends = async (source: PhoneSource, me: AssistantMe) =>
    me[source.flag] && (await source.canSend());

  async function learn(whileOpen: WhileOpen): Promise<void> {
    const { texts, calendar } = PHONE_SOURCES;
    for (;;) {
      await whileOpen(connected.settled());
      const isUnchanged = connected.watchChanges();
      const me = await whileOpen(readConnected(session));
      const areTextsOn = await sends(texts, me);
      const isCalendarOn = await whileOpen(sends(calendar, me));
      if (!isUnchanged()) continue;
      texts.uploads.turn(areTextsOn, session);
      calendar.uploads.turn(isCalendarOn, session);
      state.change({
        areTextsOn,
        isCalendarOn,
        isGmailOn: me.gmail_connected,
        gmailEmail: me.gmail_email.trim(),
        budget: me.monthly_budget.trim(),
      });
      return;
    }
  }

  async function mindBudget(whileOpen: WhileOpen): Promise<void> {
    const isUnchanged = connected.watchChanges();
    const watched = await whileOpen(watchBudget(session, threadId()));
    const budget = watched.monthly_budget.trim();
    if (budget && isUnchanged()) state.change({ budget });
    await tellNotice(watched);
  }

  /** The user may have connected their mail in the browser, or turned something on elsewhere. */
  const update = useEffectEvent(async (whileOpen: WhileOpen, isReturn: boolean) => {
    const { isCalendarOn: wasCalendarOn } = state.get();
    await learn(whileOpen);
    // The budget is minded last, by what the server has learned from the phone.
    if (state.get().areTextsOn) await whileOpen(refreshPaymentTexts(session));
    // The user may have turned it off meanwhile. A return alone doesn't send it again.
    const isNews = !isReturn || !wasCalendarOn;
    if (state.get().isCalendarOn && isNews) await whileOpen(refreshCalendar(session));
    await mindBudget(whileOpen);
    // Mail that was connected in the browser a moment ago may not be known yet.
    if (!isReturn || state.get().isGmailOn) return;
    await whileOpen(untilReadsKnow());
    await learn(whileOpen);
  });

  useEffect(() => {
    let isOpen = true;
    const whileOpen: WhileOpen = async (answer) => {
      const answered = await answer;
      if (!isOpen) throw new Error("The assistant has closed");
      return answered;
    };
    let again: ReturnType<typeof setTimeout> | undefined;
    const begin = (isReturn: boolean, failures = 1) => {
      clearTimeout(again);
      update(whileOpen, isReturn).catch(() => {
        const isKnown = state.get().isGmailOn !== undefined;
        if (!isOpen || isKnown) return;
        again = setTimeout(begin, pauseAfter(failures), false, failures + 1);
      });
    };
    begin(false);
    const stop = onReturn(() => begin(true));
    return () => {
      isOpen = false;
      clearTimeout(again);
      stop();
    };
  }, [state]);
}
