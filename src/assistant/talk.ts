import { announce } from "../platform/announce";
import { draftAt } from "../services/drafts";
import { serverWords } from "../services/http/server-words";
import type { Session } from "../services/http/session";
import { askOnce } from "./ask-once";
import {
  type AssistantTask,
  acceptClone,
  listThreads,
  openThread,
  readThread,
  sendMessage,
} from "./assistant-client";
import type { Conversation } from "./conversation";
import { currentWhere } from "./phone/current-where";
import { asksDelivery, searchDeliveryTexts } from "./phone/payment-texts";
import { spokenReply } from "./reply/spoken-reply";
import { taskTitle } from "./task-title";

/** Where the text in the message field is kept. */
export const messageDraft = ({ apiBaseUrl, deviceKey }: Session) =>
  [deviceKey, "assistant", apiBaseUrl] as const;

interface Sending {
  /** The assistant may read the phone's texts. */
  areTextsOn: boolean;
  /** Whether somebody still looks at the conversation. */
  isAwaited: () => boolean;
}

/** What is done in a conversation. It ends there also when the screen has closed meanwhile. */
export function talkIn(conversation: Conversation, session: Session) {
  const { state } = conversation;
  const draft = draftAt(...messageDraft(session));

  /** One thing at a time: what is asked for meanwhile doesn't begin. */
  async function alone(
    job: () => Promise<void>,
    wordsFor: (failure: unknown) => string,
    pendingText?: string,
  ): Promise<void> {
    if (state.get().isBusy) return;
    conversation.begin(pendingText);
    try {
      await job();
      conversation.settle();
    } catch (failure) {
      conversation.settle(wordsFor(failure));
    }
  }

  async function ask(question: string, { areTextsOn, isAwaited }: Sending): Promise<void> {
    const { threadId } = state.get();
    if (areTextsOn && asksDelivery(question)) await searchDeliveryTexts(session, isAwaited);
    const where = await currentWhere(question);
    const task = await askOnce(session, state.get(), question, () =>
      threadId
        ? sendMessage(session, threadId, question, where)
        : openThread(session, question, where),
    );
    conversation.apply(task);
    conversation.moveToFront(task);
    const reply = task.messages.at(-1);
    if (reply && reply.role !== "user" && isAwaited()) announce(spokenReply(reply));
  }

  async function listTasks(): Promise<AssistantTask[]> {
    const before = state.get().tasks;
    state.change({ listing: "waiting" });
    try {
      const told = await listThreads(session);
      // What has come to the front meanwhile was told later than this list.
      const newer = state.get().tasks.filter((task) => !before.includes(task));
      const older = told.filter(({ id }) => newer.every((task) => task.id !== id));
      state.change({ tasks: [...newer, ...older], listing: "done" });
      return told;
    } catch (failure) {
      state.change({ listing: "failed" });
      throw failure;
    }
  }

  return {
    listTasks,

    /** Goes on where the user has left off in this run of the app, else with the latest task. */
    async open(): Promise<void> {
      const { threadId, isBusy } = state.get();
      const isUnderWay = threadId !== "" || isBusy || draft.get().trim() !== "";
      const turn = conversation.turn();
      const isLate = () => isUnderWay || conversation.turn() !== turn;
      if (!isUnderWay) conversation.complain("");
      try {
        const [latest] = await listTasks();
        if (!latest || isLate()) return;
        const task = await readThread(session, latest.id);
        if (!isLate()) conversation.apply(task);
      } catch {
        if (!isLate()) conversation.complain("Could not open Assistant.");
      }
    },

    send(text: string, sending: Sending): Promise<void> {
      const question = text.trim();
      if (!question || state.get().isBusy) return Promise.resolve();
      draft.type("");
      return alone(
        () => ask(question, sending),
        (failure) => {
          draft.type([question, draft.get()].filter((part) => part.trim()).join("\n"));
          return serverWords(failure, "That did not send. Try again.");
        },
        question,
      );
    },

    beginTask(): void {
      const { isBusy, threadId, tasks, messages } = state.get();
      if (isBusy) return;
      const title = threadId && taskTitle(threadId, tasks, messages);
      if (title) conversation.moveToFront({ id: threadId, title });
      conversation.leaveTask();
      draft.type("");
    },

    choose(threadId: string): Promise<void> {
      if (threadId === state.get().threadId) return Promise.resolve();
      return alone(
        async () => conversation.apply(await readThread(session, threadId)),
        () => "Could not open that task.",
      );
    },

    /** Lets the assistant write as the user does. */
    acceptClone: () =>
      alone(
        async () => state.change({ cloneAccepted: await acceptClone(session) }),
        () => "Could not save that.",
      ),

    /** The server has posted a notice about the budget: that must not take the user out of a task. */
    async showNotice(noticeId: string): Promise<void> {
      const turn = conversation.turn();
      const task = await readThread(session, noticeId);
      conversation.moveToFront({ id: task.id, title: task.title || "Budget" });
      const { threadId, isBusy } = state.get();
      if (isBusy || conversation.turn() !== turn) return;
      const isFree = threadId === "" && draft.get().trim() === "";
      if (isFree || threadId === task.id) conversation.apply(task);
    },
  };
}
