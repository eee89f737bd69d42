import { useState } from "react";
import { openAddress } from "../../platform/app-life/links";
import { useStore } from "../../platform/store";
import { failureText } from "../../services/http/failure-text";
import { orSay } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { useSaves } from "../../services/use-saves";
import { isWebAddress } from "../../words/web-address";
import { type AssistantBudget, setBudget, startGmail, watchBudget } from "../assistant-client";
import type { Conversation } from "../conversation";
import { createConnected } from "./connected";
import { PHONE_SOURCES, turnSource } from "./phone-sources";
import { useServerNews } from "./use-server-news";

type Chip = keyof typeof PHONE_SOURCES | "gmail" | "budget";

/** What the assistant may use of the user's: texts, the calendar, mail, and a budget to mind. */
export function useConnections(
  session: Session,
  conversation: Conversation,
  /** The server has posted a notice about the budget into that task. */
  onNotice: (threadId: string) => Promise<void>,
) {
  const [connected] = useState(createConnected);
  const now = useStore(connected.state);
  /** What is typed for the budget; null while its row is closed. */
  const [typedBudget, setTypedBudget] = useState<string | null>(null);
  const { saving, save } = useSaves();

  const threadId = () => conversation.state.get().threadId;

  async function tellNotice({ notice, thread_id }: AssistantBudget): Promise<void> {
    if (notice.trim() && thread_id) await onNotice(thread_id);
  }

  useServerNews({ session, connected, threadId, tellNotice });

  /**
   * Does what a chip is for, once however often it is pressed, and says what went wrong. Nothing lands
   * on a screen that has gone.
   */
  function act<Answer>(
    chip: Chip,
    job: () => Promise<Answer>,
    onDone: (answer: Answer) => void,
  ): void {
    const attempt = async () => {
      conversation.complain("");
      try {
        const answer = await job();
        return () => onDone(answer);
      } catch (failure) {
        return () => conversation.complain(failureText(failure, ""));
      }
    };
    void save(chip, "", attempt, (finish) => finish());
  }

  return {
    ...now,
    typedBudget,
    typeBudget: setTypedBudget,
    /** The chips that are at it. */
    working: saving,

    toggleTexts() {
      const areTextsOn = !now.areTextsOn;
      const turn = () => turnSource(areTextsOn, PHONE_SOURCES.texts, session);
      act("texts", turn, () => {
        connected.change({ areTextsOn });
        if (!areTextsOn) return;
        // The texts may tell that the budget is spent.
        watchBudget(session, threadId())
          .then(tellNotice)
          .catch(() => {});
      });
    },

    toggleCalendar() {
      const isCalendarOn = !now.isCalendarOn;
      const turn = () => turnSource(isCalendarOn, PHONE_SOURCES.calendar, session);
      act("calendar", turn, () => connected.change({ isCalendarOn }));
    },

    /** The user connects their mail on a page in the browser. */
    connectGmail() {
      const failed = "Could not open Gmail.";
      const findPage = async () => {
        const page = (await orSay(failed, startGmail(session))).trim();
        if (!isWebAddress(page)) throw new Error(failed);
        return page;
      };
      act("gmail", findPage, (page) => {
        openAddress(page).catch(() => conversation.complain(failed));
      });
    },

    toggleBudget() {
      conversation.complain("");
      setTypedBudget(typedBudget === null ? now.budget.replace(/\.00$/, "") : null);
    },

    saveBudget() {
      const amount = typedBudget?.trim() ?? "";
      if (!amount) return conversation.complain("Tell me the monthly budget as an amount.");
      const send = () =>
        orSay("Could not save the budget.", setBudget(session, amount, threadId()));
      act("budget", send, (saved) => {
        connected.change({ budget: saved.monthly_budget.trim() });
        // What was typed meanwhile waits for its own save.
        setTypedBudget((typed) => (typed?.trim() === amount ? null : typed));
        // The budget is saved, whether or not its notice can be shown.
        tellNotice(saved).catch(() => {});
      });
    },
  };
}

export type Connections = ReturnType<typeof useConnections>;
