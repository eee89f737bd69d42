import { useEffect, useRef, useState } from "react";
import { onReturn } from "../../platform/app-life/app-return";
import { openAddress } from "../../platform/app-life/links";
import { useSteady } from "../../platform/steady";
import { createStore, useStore } from "../../platform/store";
import { failureText } from "../../services/http/failure-text";
import { orSay } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { useSaves } from "../../services/use-saves";
import {
  type AssistantBudget,
  type AssistantMe,
  readMe,
  setBudget,
  startGmail,
  watchBudget,
} from "../assistant-client";
import type { Conversation } from "../conversation";
import { refreshPaymentTexts } from "../phone/payment-texts";
import { refreshCalendar } from "../phone/phone-calendar";
import { isWebAddress } from "../web-address";
import { PHONE_SOURCES, turnSource } from "./phone-sources";

type Chip = keyof typeof PHONE_SOURCES | "gmail" | "budget";

const NOTHING_CONNECTED = {
  areTextsOn: false,
  isCalendarOn: false,
  isGmailOn: false,
  gmailEmail: "",
  /** An amount such as "5000.00"; "" for none. */
  budget: "",
};

/** Gives an answer only while the screen is open; otherwise what has waited for it ends there. */
type WhileOpen = <Answer>(answer: Promise<Answer>) => Promise<Answer>;

/** What the assistant may use of the user's: texts, the calendar, mail, and a budget to mind. */
export function useConnections(
  session: Session,
  conversation: Conversation,
  /** The server has posted a notice about the budget into that task. */
  onNotice: (threadId: string) => Promise<void>,
) {
  const { apiBaseUrl, deviceKey } = session;
  const [state] = useState(() => createStore(NOTHING_CONNECTED));
  const connected = useStore(state);
  /** What is typed for the budget; null while its row is closed. */
  const [typedBudget, setTypedBudget] = useState<string | null>(null);
  const { saving, save } = useSaves();

  /** Of the user's. What the server was asked before one, it answers without it. */
  const changes = useRef(0);
  const change = (members: Partial<typeof connected>) => {
    changes.current += 1;
    state.change(members);
  };

  const threadId = () => conversation.state.get().threadId;

  async function currentMe(whileOpen: WhileOpen): Promise<AssistantMe> {
    for (;;) {
      const before = changes.current;
      const me = await whileOpen(readMe(session));
      if (changes.current === before) return me;
    }
  }

  async function tellNotice({ notice, thread_id }: AssistantBudget): Promise<void> {
    if (notice.trim() && thread_id) await onNotice(thread_id);
  }

  async function mindBudget(whileOpen: WhileOpen): Promise<void> {
    const before = changes.current;
    const watched = await whileOpen(watchBudget(session, threadId()));
    const budget = watched.monthly_budget.trim();
    if (budget && changes.current === before) state.change({ budget });
    await tellNotice(watched);
  }

  const { open, comeBack } = useSteady({
    async open(whileOpen: WhileOpen) {
      const me = await currentMe(whileOpen);
      state.change({
        areTextsOn: me.sms_enabled,
        isCalendarOn: me.calendar_enabled,
        ...mailAndBudgetOf(me),
      });
      // The budget is minded last, by what the server has learned from the phone.
      if (me.sms_enabled) await whileOpen(refreshPaymentTexts(session));
      if (state.get().isCalendarOn) await whileOpen(refreshCalendar(session));
      await mindBudget(whileOpen);
    },
    /** The user may have connected their mail in the browser, and spent something. */
    async comeBack(whileOpen: WhileOpen) {
      const me = await currentMe(whileOpen);
      state.change(mailAndBudgetOf(me));
      // A chip that reads off is a promise, also when the server was left on.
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
    const quietly = (errand: Promise<void>) => void errand.catch(() => {});
    quietly(open(whileOpen));
    const stop = onReturn(() => quietly(comeBack(whileOpen)));
    return () => {
      isOpen = false;
      stop();
    };
  }, [apiBaseUrl, deviceKey, open, comeBack]);

  /** Does what a chip is for, once however often it is pressed. Nothing lands on a screen that has gone. */
  function act<Answer>(
    chip: Chip,
    job: () => Promise<Answer>,
    onDone: (answer: Answer) => void,
  ): void {
    const finish = async () => {
      conversation.complain("");
      try {
        const answer = await job();
        return () => onDone(answer);
      } catch (failure) {
        return () => conversation.complain(failureText(failure, ""));
      }
    };
    void save(chip, "", finish, (tell) => tell());
  }

  return {
    ...connected,
    typedBudget,
    typeBudget: setTypedBudget,
    /** The chips that are at it. */
    working: saving,

    toggleTexts() {
      const on = !connected.areTextsOn;
      act(
        "texts",
        () => turnSource(on, PHONE_SOURCES.texts, session),
        () => {
          change({ areTextsOn: on });
          if (on)
            watchBudget(session, threadId())
              .then(tellNotice)
              .catch(() => {});
        },
      );
    },

    toggleCalendar() {
      const on = !connected.isCalendarOn;
      act(
        "calendar",
        () => turnSource(on, PHONE_SOURCES.calendar, session),
        () => change({ isCalendarOn: on }),
      );
    },

    /** The user connects their mail on a page in the browser. */
    connectGmail() {
      const failed = "Could not open Gmail.";
      act(
        "gmail",
        async () => {
          const page = (await orSay(failed, startGmail(session))).trim();
          if (!isWebAddress(page)) throw new Error(failed);
          return page;
        },
        (page) => openAddress(page).catch(() => conversation.complain(failed)),
      );
    },

    toggleBudget() {
      conversation.complain("");
      setTypedBudget(typedBudget === null ? connected.budget.replace(/\.00$/, "") : null);
    },

    saveBudget() {
      const amount = typedBudget?.trim() ?? "";
      if (!amount) return conversation.complain("Tell me the monthly budget as an amount.");
      act(
        "budget",
        () => orSay("Could not save the budget.", setBudget(session, amount, threadId())),
        (saved) => {
          change({ budget: saved.monthly_budget.trim() });
          // What was typed meanwhile waits for its own save.
          setTypedBudget((typed) => (typed?.trim() === amount ? null : typed));
          // The budget is saved, whether or not its notice can be shown.
          tellNotice(saved).catch(() => {});
        },
      );
    },
  };
}

const mailAndBudgetOf = (me: AssistantMe) => ({
  isGmailOn: me.gmail_connected,
  gmailEmail: me.gmail_email.trim(),
  budget: me.monthly_budget.trim(),
});

export type Connections = ReturnType<typeof useConnections>;
