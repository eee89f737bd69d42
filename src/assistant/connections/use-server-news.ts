import { useEffect } from "react";
import { onReturn } from "../../platform/app-life/app-return";
import { useSteady } from "../../platform/steady";
import type { Session } from "../../services/http/session";
import { type AssistantBudget, type AssistantMe, readMe, watchBudget } from "../assistant-client";
import { refreshPaymentTexts } from "../phone/payment-texts";
import { refreshCalendar } from "../phone/phone-calendar";
import type { Connected } from "./connected";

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
 * and when the user comes back to the app. Failures wait for the next time.
 */
export function useServerNews(options: ServerNewsOptions): void {
  const { session, connected, threadId, tellNotice } = options;
  const { apiBaseUrl, deviceKey } = session;
  const { state } = connected;

  async function currentMe(whileOpen: WhileOpen): Promise<AssistantMe> {
    for (;;) {
      await whileOpen(connected.settled());
      const isUnchanged = connected.watchChanges();
      const me = await whileOpen(readMe(session));
      if (isUnchanged()) return me;
    }
  }

  async function mindBudget(whileOpen: WhileOpen): Promise<void> {
    const isUnchanged = connected.watchChanges();
    const watched = await whileOpen(watchBudget(session, threadId()));
    const budget = watched.monthly_budget.trim();
    if (budget && isUnchanged()) state.change({ budget });
    await tellNotice(watched);
  }

  const { open, comeBack } = useSteady({
    async open(whileOpen: WhileOpen) {
      const me = await currentMe(whileOpen);
      const { sms_enabled: areTextsOn, calendar_enabled: isCalendarOn } = me;
      state.change({ areTextsOn, isCalendarOn, ...mailAndBudgetOf(me) });
      // The budget is minded last, by what the server has learned from the phone.
      if (areTextsOn) await whileOpen(refreshPaymentTexts(session));
      // The user may have turned it off meanwhile.
      if (state.get().isCalendarOn) await whileOpen(refreshCalendar(session));
      await mindBudget(whileOpen);
    },
    /** The user may have connected their mail in the browser, or spent something. */
    async comeBack(whileOpen: WhileOpen) {
      const me = await currentMe(whileOpen);
      state.change(mailAndBudgetOf(me));
      // A connection that failed half-way may have left texts on at the server, while the chip reads off.
      if (state.get().areTextsOn && me.sms_enabled) await whileOpen(refreshPaymentTexts(session));
      await mindBudget(whileOpen);
    },
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another account starts anew.
  useEffect(() => {
    let isOpen = true;
    const whileOpen: WhileOpen = async (answer) => {
      const answered = await answer;
      if (!isOpen) throw new Error("The assistant has closed");
      return answered;
    };
    open(whileOpen).catch(() => {});
    const stop = onReturn(() => void comeBack(whileOpen).catch(() => {}));
    return () => {
      isOpen = false;
      stop();
    };
  }, [apiBaseUrl, deviceKey, open, comeBack]);
}

const mailAndBudgetOf = (me: AssistantMe) => ({
  isGmailOn: me.gmail_connected,
  gmailEmail: me.gmail_email.trim(),
  budget: me.monthly_budget.trim(),
});
