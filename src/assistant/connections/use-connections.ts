/*
 * Hands a screen the stored state of the assistant's connections together with the actions that
 * change it. That state lives in the conversation's `connected` store, which `useServerNews` also
 * fills, so each action reads the store at the press instead of what was last rendered. Turning a
 * source and saving the budget run through `act`, which clears the last complaint and reports a
 * failure; opening Gmail has its own saving flag. A budget answer, wherever it comes from, passes
 * through `tellNotice`.
 */
import { openAddress } from "../../platform/app-life/links";
import { useStore } from "../../platform/store";
import { answerOrLook } from "../../services/answer-or-look";
import { failureText } from "../../services/http/failure-text";
import { orSay } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { useSave } from "../../services/use-save";
import { latinDigits } from "../../words/latin-digits";
import { isWebAddress } from "../../words/web-address";
import {
  type AssistantBudget,
  type AssistantMe,
  readMe,
  setBudget,
  startGmail,
  watchBudget,
} from "../assistant-client";
import type { Conversation } from "../conversation";
import { type Chip, hearConnected } from "./connected";
import { PHONE_SOURCES, turnSource } from "./phone-sources";
import { useServerNews } from "./use-server-news";

/** What the assistant may use of the user's: texts, the calendar, mail, and a budget to mind. */
export function useConnections(
  session: Session,
  conversation: Conversation,
  /** The server has posted a notice about the budget into that task. */
  onNotice: (threadId: string) => Promise<void>,
) {
  const { connected, complain } = conversation;
  const { state } = connected;
  const now = useStore(state);
  const gmail = useSave("");

  // Gives "" both while the latest task hasn't come and while the next message begins one.
  const threadId = () => conversation.state.get().threadId ?? "";

  async function tellNotice({ notice, thread_id }: AssistantBudget): Promise<void> {
    // Without words or without a task there is nothing to show, so such an answer passes silently.
    if (notice.trim() && thread_id) await onNotice(thread_id);
  }

  useServerNews({ session, connected, threadId, tellNotice });

  const tellFailure = (failure: unknown) => complain(failureText(failure, ""));

  // The failure is told before `againIfDone` is called, because that remembers the error shown at
  // that moment and compares it later. The job keeps what it read at the press, so a repeat aims
  // for the same position and doesn't flip it back.
  function act(chip: Chip, job: () => Promise<void>): void {
    complain("");
    connected.work(chip, job).catch((failure: unknown) => {
      tellFailure(failure);
      conversation.againIfDone(failure, () => act(chip, job));
    });
  }

  /** Off shows from the press on: nothing of that kind leaves the phone any more. */
  async function turn(
    source: keyof typeof PHONE_SOURCES,
    was: boolean | undefined,
    show: (on?: boolean) => void,
  ): Promise<void> {
    // Turning on shows nothing until `turnSource` is through. An unknown state counts as off, so
    // the press turns it on.
    if (was) show(false);
    try {
      await turnSource(!was, PHONE_SOURCES[source], session);
      show(!was);
    } catch (failure) {
      // Puts back what was shown before the press, then lets `act` tell the failure.
      show(was);
      throw failure;
    }
  }

  return {
    ...now,
    typeBudget: (typedBudget: string) => state.change({ typedBudget }),
    isOpeningMail: gmail.isSaving,

    toggleTexts() {
      const { areTextsOn: was } = state.get();
      act("texts", async () => {
        await turn("texts", was, (areTextsOn) => state.change({ areTextsOn }));
        if (was) return;
        // The texts may tell that the budget is spent.
        watchBudget(session, threadId())
          .then(tellNotice)
          .catch(() => {});
      });
    },

    toggleCalendar() {
      const { isCalendarOn: was } = state.get();
      act("calendar", () =>
        turn("calendar", was, (isCalendarOn) => state.change({ isCalendarOn })),
      );
    },

    /** The user connects their mail on a page in the browser, unless they have left meanwhile. */
    connectGmail() {
      const failed = "Could not open Gmail.";
      const findPage = async () => {
        complain("");
        // The answer must be a web address before anything is opened; other text ends in the same
        // words as a failed request.
        const page = (await orSay(failed, startGmail(session))).trim();
        if (!isWebAddress(page)) throw new Error(failed);
        return () => openAddress(page).catch(() => complain(failed));
      };
      const tell = (failure: unknown) => () => tellFailure(failure);
      // Success and failure both become a function that is still to be run. So the opening of the
      // page and the complaint take the same way out, through `finish`.
      void gmail.save<() => unknown>(
        () => findPage().catch(tell),
        (finish) => finish(),
      );
    },

    toggleBudget() {
      const { typedBudget, budget = "" } = state.get();
      complain("");
      // Null means that the field is closed, while "" is an open, empty one. It opens with the
      // saved budget less its empty decimals: "500.00" becomes "500", but "500.50" stays.
      state.change({ typedBudget: typedBudget === null ? budget.replace(/\.00$/, "") : null });
    },

    saveBudget() {
      const typed = state.get().typedBudget?.trim() ?? "";
      const amount = latinDigits(typed);
      if (!amount) return complain("Tell me the monthly budget as an amount.");
      act("budget", async () => {
        // Compares as numbers, since the two are written differently: a typed "₹1,500" becomes
        // 1500, and so does a saved "1500.00".
        const isSaved = ({ monthly_budget }: AssistantMe) =>
          Number(monthly_budget) === Number(amount.replace(/[^\d.]/g, ""));
        // The second function looks whether the budget is there already. What it finds carries an
        // empty notice and task, so `tellNotice` then does nothing; null says that the amount
        // isn't saved.
        const saving = answerOrLook(
          () => setBudget(session, amount, threadId()),
          async () => {
            const now = await readMe(session);
            return isSaved(now) ? { ...now, notice: "", thread_id: "" } : null;
          },
        );
        const saved = await orSay("Could not save the budget.", saving);
        hearConnected(session, { monthly_budget: saved.monthly_budget });
        state.change({ budget: saved.monthly_budget.trim() });
        // What was typed meanwhile waits for its own save.
        if (state.get().typedBudget?.trim() === typed) state.change({ typedBudget: null });
        // The budget is saved, whether or not its notice can be shown.
        tellNotice(saved).catch(() => {});
      });
    },
  };
}

export type Connections = ReturnType<typeof useConnections>;
