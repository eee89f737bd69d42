/*
 * Runs sendMail and addEvent against a faked fetch and a faked phone calendar, and judges them by
 * the order of the paths asked for and by the message that onChange gets last. Answers are looked
 * up by the last part of a path, so a test sets only those it needs. The progress store in
 * staged.ts is not reset between tests, so an event that was added stays added under its id.
 */
import { NativeModules, PermissionsAndroid } from "react-native";
import type { AssistantMessage } from "../assistant-client";
import { createConversation } from "../conversation";
import { addEvent, sendMail } from "./staged";

const server = jest.spyOn(globalThis, "fetch");

/** What the server answers to the ends of its paths, and which of them it was asked for. */
let answers: Record<string, unknown>;
let asked: string[];

beforeEach(() => {
  // A phone with no events, whose permission is granted below.
  NativeModules.CalendarEvents = { readEvents: async () => [], addEvent: async () => null };
  jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("granted");
  jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(true);
  asked = [];
  answers = {};
  server.mockImplementation(async (url) => {
    // Keeps what follows the last slash; a path without a set answer gets {}.
    const path = String(url).replace(/.*\//, "");
    asked.push(path);
    return Response.json(answers[path] ?? {});
  });
});

const staged = (message: object) => ({
  session: { apiBaseUrl: "https://kiru.example", deviceKey: "asha" },
  threadId: "task",
  message: message as AssistantMessage,
  onChange: jest.fn(),
  conversation: createConversation(),
});

// "task" looks for an event added elsewhere, "calendar" confirms this one, and "me" tells whether
// the calendar is on. Only then does "events" follow.
test.each([
  [true, ["task", "calendar", "me", "events"]],
  [false, ["task", "calendar", "me"]],
])("with the calendar on: %s, an added event makes the server hear %j", async (isOn, paths) => {
  answers = { me: { calendar_enabled: isOn }, calendar: { id: "event" } };
  const event = {
    title: "Dentist",
    starts_at: new Date().toISOString(),
    ends_at: "",
    status: "pending",
  };
  // Each case has its own id: with a shared one, the second would find "added" in the store and
  // return at once.
  await addEvent(staged({ id: `event-${isOn}`, pending_event: event }), "");
  // addEvent doesn't wait for tellCalendar, so its requests need a moment to go out.
  await new Promise(setImmediate);
  expect(asked).toEqual(paths);
});

test("a mail that was sent from another phone isn't sent again", async () => {
  const waiting = { id: "mail", pending_mail: { status: "pending", to: "Leena" } };
  const sent = { id: "mail", pending_mail: { status: "sent", to: "Leena" } };
  answers = { send: sent, task: { id: "task", messages: [waiting] } };
  await sendMail(staged(waiting));
  expect(asked).toEqual(["task", "send"]);
  // The first sending has set the progress back to "", so only this answer from the server holds
  // back a second mail.
  answers.task = { id: "task", messages: [sent] };
  const late = staged(waiting);
  await sendMail(late);
  expect(asked).toEqual(["task", "send", "task"]);
  expect(late.onChange.mock.lastCall).toMatchObject(["task", sent]);
});

// A message that the read doesn't find counts as not yet sent, so the mail must go out.
test("a mail is sent also where the server's reads don't know of it yet", async () => {
  const waiting = { id: "new mail", pending_mail: { status: "pending", to: "Leena" } };
  const sent = { id: "new mail", pending_mail: { status: "sent", to: "Leena" } };
  answers = { send: sent, task: { id: "task", messages: [] } };
  const { onChange, ...mail } = staged(waiting);
  await sendMail({ ...mail, onChange });
  expect(onChange.mock.lastCall).toMatchObject(["task", sent]);
});

test("an event that another phone has added isn't added again", async () => {
  const starts_at = new Date().toISOString();
  const eventOf = (status: string) => ({
    id: "event",
    pending_event: { title: "Dentist", starts_at, ends_at: "", status },
  });
  answers.task = { id: "task", messages: [eventOf("added")] };
  const late = staged(eventOf("pending"));
  await addEvent(late, "");
  // The look is the only request: addEvent returns before it reaches the phone's calendar or
  // confirms anything.
  expect(asked).toEqual(["task"]);
  expect(late.onChange.mock.lastCall).toMatchObject(["task", eventOf("added")]);
});
