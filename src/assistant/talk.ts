import { announce } from "../platform/announce";
import { speakInFront } from "../platform/in-front";
import { moveOn } from "../platform/moved-on";
import { answerOrAgain } from "../services/answer-or-look";
import { draftAt } from "../services/drafts";
import { serverWords } from "../services/http/server-words";
import type { Session } from "../services/http/session";
import { reloadLists } from "../services/server-data/changes";
import { askOnce } from "./ask-once";
import {
  type AssistantMessage,
  type AssistantThread,
  acceptClone,
  openThread,
  sendMessage,
} from "./assistant-client";
import { type Conversation, openTask } from "./conversation";
import { currentWhere } from "./phone/current-where";
import { asksDelivery, searchDeliveryTexts } from "./phone/payment-texts";
import { spokenReply } from "./reply/spoken-reply";
import { taskTitle } from "./task-title";
import {
  askFor,
  changeTask,
  known,
  moveToFront,
  sayIn,
  showNewTask,
  stopAsking,
  taskList,
  wholeTask,
} from "./tasks";

/** Where the text in the message field is kept. */
export const messageDraft = ({ apiBaseUrl, deviceKey }: Session) =>
  [deviceKey, "assistant", apiBaseUrl] as const;

/** Whether somebody still looks at the conversation. */
type IsShown = () => boolean;

interface Sending {
  /** The assistant may read the phone's texts. */
  areTextsOn: boolean;
  isShown: IsShown;
}

/** What is done in a conversation. It ends there also when the screen has closed meanwhile. */
export function talkIn(conversation: Conversation, session: Session) {
  const { state } = conversation;
  const draft = draftAt(...messageDraft(session));

  /** The task that is open; "" for none. */
  const openId = () => state.get().threadId ?? "";
  /** The user has neither begun anything nor written something to begin with. */
  const isFree = () => !openId() && !state.get().isBusy && draft.get().trim() === "";
  const messagesOf = (threadId: string) => known(wholeTask(session, threadId))?.messages ?? [];

  /** One thing at a time: what is asked for meanwhile doesn't begin. */
  async function alone(
    job: () => Promise<unknown>,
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

  /** A question that was told as failed has been answered. */
  function foundLater(askedIn: string, task: AssistantThread): void {
    conversation.complain("");
    if (askedIn || !isFree()) return;
    showNewTask(session, task);
    state.change({ threadId: task.id });
  }

  async function ask(question: string, { areTextsOn, isShown }: Sending): Promise<void> {
    const threadId = openId();
    // The question would show twice, if a copy of the task came that has it already.
    stopAsking(session, threadId);
    if (areTextsOn && asksDelivery(question)) await searchDeliveryTexts(session, isShown);
    const where = await currentWhere(question);
    const task = await sayIn(session, threadId, () =>
      askOnce(session, {
        threadId,
        messages: messagesOf(threadId),
        tasks: known(taskList(session)),
        question,
        send: () =>
          threadId
            ? sendMessage(session, threadId, question, where)
            : openThread(session, question, where),
        onAsked(task) {
          draft.sent(question);
          if (!state.get().pendingText) foundLater(threadId, task);
        },
      }),
    );
    // It must not show twice, not even for a moment.
    state.change({ threadId: task.id, pendingText: "" });
    moveToFront(session, task);
    const reply = task.messages.at(-1);
    if (reply && reply.role !== "user") {
      speakInFront(0, () => isShown() && announce(spokenReply(reply)));
    }
  }

  return {
    /** Goes on where the user has left off, else with the latest task. */
    async open(isShown: IsShown): Promise<void> {
      if (!isFree()) return state.change({ threadId: openId() || openTask(session).get() });
      // What is typed before the latest has come was written to begin with.
      openTask(session).type("");
      state.change({ threadId: null, error: "" });
      const isOpening = () => isShown() && state.get().threadId === null;
      try {
        const [latest] = await askFor(taskList(session));
        // Should it fail, it is asked for again where it shows.
        if (latest && isOpening()) await askFor(wholeTask(session, latest.id)).catch(() => {});
        // What has been typed meanwhile was written to begin with.
        if (isOpening()) state.change({ threadId: (isFree() && latest?.id) || "" });
      } catch {
        if (isOpening()) conversation.complain("Could not open Assistant.");
      }
    },

    send(text: string, sending: Sending): Promise<void> {
      const question = text.trim();
      if (!question || state.get().isBusy) return Promise.resolve();
      return alone(
        () => draft.send(() => ask(question, sending), question),
        (failure) => {
          // It may have arrived all the same.
          reloadLists((openId() ? wholeTask(session, openId()) : taskList(session)).queryKey);
          return serverWords(failure, "That did not send. Try again.");
        },
        question,
      );
    },

    beginTask(): void {
      if (state.get().isBusy) return;
      moveOn();
      const id = openId();
      const title = id && taskTitle(id, known(taskList(session)) ?? [], messagesOf(id));
      if (title) moveToFront(session, { id, title });
      state.change({ threadId: "", error: "" });
      draft.type("");
    },

    async choose(threadId: string): Promise<void> {
      // What is open stays so, whatever comes of it.
      if (threadId === openId()) return reloadLists(wholeTask(session, threadId).queryKey);
      await alone(
        async () => {
          await askFor(wholeTask(session, threadId));
          state.change({ threadId });
        },
        () => "Could not open that task.",
      );
    },

    /** Lets the assistant write as the user does. */
    acceptClone: () =>
      alone(
        async () => {
          const clone_accepted = await answerOrAgain(() => acceptClone(session));
          changeTask(session, openId(), (task) => ({ ...task, clone_accepted }));
        },
        () => "Could not save that.",
      ),

    /** Shows a message that has changed: its mail was sent, or its event added. */
    replaceMessage: (threadId: string, message: AssistantMessage): void =>
      changeTask(session, threadId, ({ messages, ...task }) => ({
        ...task,
        messages: messages.map((old) => (old.id === message.id ? message : old)),
      })),

    /** The server has posted a notice about the budget: that must not take the user out of a task. */
    async showNotice(noticeId: string): Promise<void> {
      const { threadId, isBusy } = state.get();
      // The answer that is on its way there tells it too.
      if (isBusy && threadId === noticeId) return;
      const task = await askFor(wholeTask(session, noticeId));
      moveToFront(session, { id: task.id, title: task.title || "Budget" });
      if (isFree()) state.change({ threadId: task.id });
    },
  };
}
