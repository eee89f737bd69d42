/*
 * Tests the mail and calendar buttons of a message against a pretend server, from the tap to what
 * the row shows afterwards. `talkAbout` opens a task whose reply has something waiting, renders
 * its rows and hands back ways to switch tasks, count requests and lose answers. Most tests then
 * press, let time pass, and compare the screen with what the server was asked. Their main concern
 * is that nothing is sent or added twice.
 */
import { act, render, screen } from "@testing-library/react-native";
import { NativeModules, PermissionsAndroid } from "react-native";
import { useStore } from "../../platform/store";
import { useAnswer } from "../../services/server-data/use-answer";
import { startServer } from "../../services/testing";
import { button, pass, press, tap } from "../../ui/testing";
import { openThread, readThread, sendMessage } from "../assistant-client";
import { type Conversation, createConversation } from "../conversation";
import { talkIn } from "../talk";
import { known, showNewTask, wholeTask } from "../tasks";
import { MessageRow } from "./MessageRow";

interface RowsProps {
  conversation: Conversation;
  session: ReturnType<typeof startServer>["session"];
}

/**
 * Shows the messages of the open task as the app does, taking both the task and the busy state
 * from the stores, so that changes made by the buttons come back to the screen.
 */
function Rows({ conversation, session }: RowsProps) {
  const { threadId, isBusy } = useStore(conversation.state);
  const open = wholeTask(session, threadId ?? "");
  // Asks the server for nothing itself, which would upset the counted requests; it shows what
  // `showNewTask` has stored.
  const { answer: task } = useAnswer({ ...open, enabled: false, failed: "" });
  return task?.messages.map((message) => (
    <MessageRow
      key={message.id}
      {...session}
      message={message}
      threadId={task.id}
      cloneAccepted={task.clone_accepted}
      isBusy={isBusy}
      accountEmail="asha@mail.example"
      onOpenSource={jest.fn()}
      onAcceptClone={jest.fn()}
      onChange={talkIn(conversation, session).replaceMessage}
      conversation={conversation}
    />
  ));
}

const addEvent = jest.fn();
const mayUse = jest.spyOn(PermissionsAndroid, "request");

// The reset also forgets earlier calls, so counts begin at zero. Unless a test says otherwise, the
// phone allows the calendar and takes the event.
beforeEach(() => {
  addEvent.mockReset().mockResolvedValue(null);
  mayUse.mockReset().mockResolvedValue("granted");
  NativeModules.CalendarEvents = { readEvents: async () => [], addEvent };
});

/** A task that begins with these words, as the server answers it. */
async function talkAbout(words: string) {
  const { session, controls } = startServer();
  const task = await openThread(session, words);
  const conversation = createConversation();
  const apply = (next: typeof task) =>
    act(() => {
      // The task is stored before it is opened, so the rows find it as soon as they look for it.
      showNewTask(session, next);
      conversation.state.change({ threadId: next.id });
    });
  apply(task);
  render(<Rows conversation={conversation} session={session} />);
  // The second message is the assistant's reply, the one that carries the mail or the event.
  const path = `/api/v1/assistant/threads/${task.id}/messages/${task.messages[1]?.id}`;
  return {
    ...{ session, controls, conversation, task, path, apply },
    error: () => conversation.state.get().error,
    /** How often the server was asked for a path of the message. */
    asked: (end: string) =>
      controls.requests().filter((request) => request.path === path + end).length,
    /** Lets the server do what it is asked for next, and loses its answer on the way. */
    /** The server sends the mail, and its answer gets lost; `then` is what goes wrong from then on. */
    loseAnswer(then = () => {}) {
      const calls = jest.mocked(globalThis.fetch);
      // Taken before it is replaced, or the new function would end up calling itself.
      const reachServer = calls.getMockImplementation();
      calls.mockImplementation(async (url, options) => {
        // The request goes through first, so the server has really acted by the time the app sees
        // a network failure. Other requests get their answers as usual.
        const answer = await reachServer?.(url, options);
        if (!answer || !String(url).endsWith("/send")) return answer ?? Response.error();
        // Runs after the mail has gone out and before the app learns of the failure, so it can
        // shape what a later look finds.
        then();
        throw new TypeError("Network request failed");
      });
    },
  };
}

/**
 * Words at which the pretend server prepares a mail or an event.
 */
const MAIL = "Email Leena about page 27";
const EVENT = "add dentist friday 4 pm";

test("a mail is sent once, however quickly the user taps and wherever its row has been meanwhile", async () => {
  const { conversation, task, apply, asked } = await talkAbout(MAIL);
  tap(button("Send email"));
  tap(button("Send email"));
  // Leaves the task while the mail is on its way, which takes the row off the screen. Coming back
  // with the old task, in which the mail still waits, must not free the button.
  act(() => conversation.state.change({ threadId: "" }));
  apply(task);
  expect(button("Send email")).toBeDisabled();
  tap(button("Send email"));
  await pass();
  screen.getByText("Email sent");
  expect(asked("/send")).toBe(1);
});

test("a mail whose answer was lost isn't sent again", async () => {
  const { controls, asked, loseAnswer, error, task } = await talkAbout(MAIL);
  // Nor can it be looked up at first whether it has gone out.
  const path = `/api/v1/assistant/threads/${task.id}`;
  // Reading the task fails three times, so at first the app can't tell whether the mail went out.
  loseAnswer(() => controls.answerNext({ path, status: 503, times: 3 }));
  await press("Send email");
  expect(error()).toBe("The email did not send.");
  await press("Send email");
  expect(error()).toBe("The email did not send.");

  await press("Send email");
  screen.getByText("Email sent");
  expect(error()).toBe("");
  // Three presses and one request to send: the later presses found out what became of the first
  // instead of sending again.
  expect(asked("/send")).toBe(1);
});

test("a mail that was told as failed shows as sent once there is a line", async () => {
  const { controls, asked, loseAnswer, error, task } = await talkAbout(MAIL);
  const path = `/api/v1/assistant/threads/${task.id}`;
  loseAnswer(() => controls.answerNext({ path, status: 503, times: 2 }));
  await press("Send email");
  expect(error()).toBe("The email did not send.");
  // Nobody presses again here. The app finds out by itself within this time, and takes back the
  // complaint.
  await pass(10_000);
  screen.getByText("Email sent");
  expect(error()).toBe("");
  expect(asked("/send")).toBe(1);
});

test("a mail that went out shows as sent, also when its answer was lost", async () => {
  const { loseAnswer, error } = await talkAbout(MAIL);
  // Reading the task still works, so the loss is cleared up within the same press and no error
  // remains.
  loseAnswer();
  await press("Send email");
  screen.getByText("Email sent");
  expect(error()).toBe("");
});

test("a mail that never reached the server is sent by the next tap", async () => {
  const { controls, path } = await talkAbout(MAIL);
  // Here the request to send is itself answered with a failure, so nothing goes out, unlike a lost
  // answer.
  controls.answerNext({ path: `${path}/send`, status: 503 });
  await press("Send email");
  // The empty outbox proves that the second press has to send, not merely look.
  expect(controls.outbox()).toEqual([]);
  await press("Send email");
  screen.getByText("Email sent");
  expect(controls.outbox()).toHaveLength(1);
});

test("what comes of a mail stays in its own task", async () => {
  const { session, path, controls, apply, error } = await talkAbout(MAIL);
  const other = await openThread(session, "thanks!");
  controls.answerNext({ path: `${path}/send`, status: 503 });
  // Not awaited, so that the other task is open before the failure arrives. `complainOf` then
  // drops the words, as the open task is no longer the one they belong to.
  tap(button("Send email"));
  apply(other);
  await pass();
  expect(error()).toBe("");
  // The stored copy of the other task must be untouched as well.
  expect(known(wholeTask(session, other.id))).toEqual(other);
});

test("an event is added once, also when the server didn't hear of it", async () => {
  const { session, task, path, controls, apply, asked } = await talkAbout(EVENT);
  // The phone adds the event, but the first report of it to the server fails.
  controls.answerNext({ path: `${path}/calendar`, status: 503 });
  tap(button("Add to calendar"));
  tap(button("Add to calendar"));
  await pass();
  screen.getByText("Added to your calendar");
  expect(addEvent).toHaveBeenCalledTimes(1);
  expect(addEvent.mock.lastCall).toEqual(expect.arrayContaining(["Dentist", "asha@mail.example"]));

  // The reply brings the whole task, in which the event still waits.
  apply(await sendMessage(session, task.id, "thanks!"));
  screen.getByText("Added to your calendar");
  await pass(2000);
  // The failed report and its repeat. The phone was asked once, so it is the telling that is done
  // again, not the adding.
  expect(asked("/calendar")).toBe(2);
  const { messages } = await readThread(session, task.id);
  expect(messages[1]?.pending_event?.status).toBe("added");
});

// Each row names the case, hinders the phone in one way, and gives the words the user should see.
test.each([
  [
    "refuses",
    () => mayUse.mockResolvedValue("denied"),
    "Calendar access stays off until you allow it.",
  ],
  ["fails", () => addEvent.mockRejectedValue(new Error("Busy")), "Could not add that event."],
])("when the phone %s, the event can still be added", async (_, hinder, words) => {
  const { error, asked } = await talkAbout(EVENT);
  hinder();
  await press("Add to calendar");
  expect(error()).toBe(words);
  // The server must not hear of an event that the phone didn't take, and the button stays ready
  // for another try.
  expect(asked("/calendar")).toBe(0);
  expect(button("Add to calendar")).toBeEnabled();
});

test("a mail that nobody could read isn't offered for sending", async () => {
  const { task, apply } = await talkAbout(MAIL);
  // The mail still waits in these messages; just their words are gone. Nothing at all may be
  // drawn, so no button offers a mail whose text the user can't see.
  const bare = task.messages.map((message) => ({ ...message, body: "", draft: "" }));
  apply({ ...task, messages: bare });
  expect(screen.toJSON()).toBeNull();
});
