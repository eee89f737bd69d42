/*
 * Runs the real hook, chips and budget row against a mocked server, phone modules and permissions,
 * and reads the outcome off the screen. A test sets what the server says in answers, acts through
 * start, press or comeBack, and then checks chip names, the conversation's error or the requests
 * in asked. The mocked fetch looks both variables up at each call, so a test may change answers or
 * empty asked halfway. A bare button call is itself a check that a chip of that name is there.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { AppState, Linking, NativeModules, PermissionsAndroid } from "react-native";
import { LONGEST_LAG_MS, LONGEST_PAST_MS } from "../../services/http/just-told";
import { forgetAnswers } from "../../services/server-data/changes";
import { button, pass, press, tap } from "../../ui/testing";
import { type Conversation, createConversation } from "../conversation";
import { BudgetRow } from "./BudgetRow";
import { ConnectionChips } from "./ConnectionChips";
import { useConnections } from "./use-connections";

const session = { apiBaseUrl: "https://kiru.example", deviceKey: "asha" };
const ME = {
  sms_enabled: false,
  calendar_enabled: false,
  gmail_connected: false,
  gmail_email: "",
  monthly_budget: "5000.00",
};
const ALL_ON = { ...ME, sms_enabled: true, calendar_enabled: true, gmail_connected: true };

const text = { fingerprint: "sms:1", body: "Rs.20.00 debited" };
const event = { fingerprint: "event:1", title: "Lunch" };
const openUrl = jest.spyOn(Linking, "openURL");
const check = jest.spyOn(PermissionsAndroid, "check");
const request = jest.spyOn(PermissionsAndroid, "request");
const hearing = jest.spyOn(AppState, "addEventListener");
const server = jest.spyOn(globalThis, "fetch");

/** What the server answers to the ends of its paths, and which of them it was asked for. */
let answers: Record<string, unknown>;
let asked: string[];

// Tests overwrite the modules, permissions and answers freely, so all of them are set anew: access
// granted, and a server that has everything off but a budget of 5000.00.
beforeEach(() => {
  NativeModules.SmsLedger = { readCandidates: async () => [text] };
  NativeModules.CalendarEvents = { readEvents: async () => [event] };
  check.mockReset().mockResolvedValue(true);
  request.mockReset().mockResolvedValue("granted");
  openUrl.mockReset().mockResolvedValue(undefined);
  hearing.mockClear();
  asked = [];
  answers = { me: ME, start: { url: "https://mail.example/allow" } };
  server.mockReset().mockImplementation(async (url) => {
    // Answers are keyed by the last part of the address, so a path that ends in "/assistant/sms"
    // is looked up as "sms".
    const path = String(url).replace(/.*\//, "");
    asked.push(path);
    // A promise in answers holds the request back until it resolves. A path without an entry gets
    // {}, which the on and off calls take as success.
    const answer = await (answers[path] ?? {});
    // The body of a Response can be read only once, and one failure may have to answer several
    // requests, hence the clone.
    return answer instanceof Response ? answer.clone() : Response.json(answer);
  });
});

// What the server told is kept under the device key, which is the same in all these tests, so it
// would otherwise reach the next one.
afterEach(forgetAnswers);

/**
 * Without a detail the body is just {}, since JSON leaves undefined out; the app then has to find
 * its own words.
 */
const failure = (detail?: string) => Response.json({ detail }, { status: 503 });

interface ChipsProps {
  conversation: Conversation;
  isBusy: boolean;
  onNotice: (threadId: string) => Promise<void>;
}

/**
 * Both parts share one connections object, so that pressing the budget chip opens the row below.
 */
function Chips({ conversation, isBusy, onNotice }: ChipsProps) {
  const connections = useConnections(session, conversation, onNotice);
  return (
    <>
      <ConnectionChips connections={connections} isBusy={isBusy} />
      <BudgetRow connections={connections} />
    </>
  );
}

/**
 * Waits for the first reads before it returns. The error is handed out as a function because it
 * has to be read after the presses that follow.
 */
async function start({ isBusy = false } = {}) {
  const conversation = createConversation();
  const onNotice = jest.fn(async () => {});
  render(<Chips conversation={conversation} isBusy={isBusy} onNotice={onNotice} />);
  await pass();
  return { conversation, onNotice, error: () => conversation.state.get().error };
}

/**
 * Calls each "change" listener that was added since beforeEach cleared the spy, as if the app had
 * come to the front.
 */
async function comeBack() {
  for (const [happening, hear] of hearing.mock.calls) if (happening === "change") hear("active");
  await pass();
}

// The budget in the watch answer, 6000.00, comes after the 5000.00 from me and has to win. Uploads
// go out before watch is asked.
test("at the start the server learns what is on, and then minds the budget", async () => {
  answers.me = { ...ALL_ON, gmail_email: "asha@mail.example" };
  answers.watch = { monthly_budget: "6000.00", notice: "Nearly spent", thread_id: "t7" };
  const { conversation, onNotice } = await start();
  expect(asked).toEqual(["me", "ledger", "events", "watch"]);
  for (const name of ["Texts on", "Calendar on", "Monthly budget ₹6,000"]) button(name);
  button("Gmail on, asha@mail.example");
  expect(onNotice).toHaveBeenCalledWith("t7");
  expect(conversation.state.get().error).toBe("");
});

// The second "me" is a retry that comes by itself within the 5 seconds, without a press or a
// return. Nothing is uploaded before it has been answered.
test("a chip says neither on nor off until that is known, also after a failure", async () => {
  answers.me = failure();
  await start();
  const chips = ["Texts", "Set budget", "Calendar", "Connect Gmail"];
  for (const name of chips) expect(button(name)).toBeBusy();
  answers.me = ALL_ON;
  await pass(5000);
  for (const name of ["Texts on", "Calendar on", "Monthly budget ₹5,000", "Gmail on"]) {
    expect(button(name)).not.toBeBusy();
  }
  expect(asked).toEqual(["me", "me", "ledger", "events", "watch"]);
});

// The server's flags alone aren't enough: with the permission check at false the chips read as off
// and neither ledger nor events is asked for.
test("what this phone may not send doesn't show as on", async () => {
  answers.me = ALL_ON;
  check.mockResolvedValue(false);
  await start();
  button("Texts");
  button("Calendar");
  expect(asked).toEqual(["me", "watch"]);
});

// The first half has the server refuse to turn anything off while me still says on, so this phone
// must go on sending. In the second half turning off succeeds, but me says on again after
// LONGEST_PAST_MS, which then counts as a change made elsewhere.
test("what couldn't be turned off, or was turned on elsewhere, is sent on", async () => {
  answers.me = ALL_ON;
  await start();
  failing();
  await press("Texts on");
  await press("Calendar on");
  asked = [];
  await comeBack();
  expect(asked).toEqual(["me", "ledger", "watch"]);

  Object.assign(answers, { sms: {}, calendar: {} });
  await press("Texts on");
  await press("Calendar on");
  asked = [];
  await pass(LONGEST_PAST_MS);
  await comeBack();
  button("Texts on");
  button("Calendar on");
  expect(asked).toEqual(["me", "ledger", "events", "watch"]);
});

// Here me contradicts both presses throughout: it has texts off and the calendar on. The chips and
// the uploads must follow the presses at every return, for twice LONGEST_LAG_MS.
test("what was just turned on or off stays so where the server's reads are behind", async () => {
  answers.me = { ...ME, calendar_enabled: true };
  await start();
  await press("Texts");
  await press("Calendar on");
  for (let waited = 0; waited < 2 * LONGEST_LAG_MS; waited += 1000) {
    asked = [];
    await comeBack();
    button("Texts on");
    button("Calendar");
    expect(asked).toEqual(["me", "ledger", "watch"]);
    await pass(1000);
  }
});

test("what is off stays on the phone", async () => {
  await start();
  await comeBack();
  expect(asked).toEqual(["me", "watch", "me", "watch"]);
});

test("a return shows the mail that was connected in the browser", async () => {
  await start();
  await press("Connect Gmail");
  expect(openUrl).toHaveBeenCalledWith("https://mail.example/allow");
  answers.me = { ...ME, gmail_connected: true, monthly_budget: "" };
  await comeBack();
  button("Gmail on");
  button("Set budget");
});

// The return still finds the old answer, and no second return follows. The chip can change only
// because the app asks again by itself within LONGEST_LAG_MS.
test("mail that was connected in the browser shows without another return where reads are behind", async () => {
  await start();
  await press("Connect Gmail");
  await comeBack();
  answers.me = { ...ME, gmail_connected: true };
  await pass(LONGEST_LAG_MS);
  button("Gmail on");
});

test("texts and the calendar are turned on and off", async () => {
  const { onNotice } = await start();
  answers.watch = { notice: "Nearly spent", thread_id: "t7" };
  await press("Texts");
  expect(onNotice).toHaveBeenCalledWith("t7");
  await press("Calendar");
  await press("Texts on");
  await press("Calendar on");
  button("Texts");
  button("Calendar");
  // The first two requests, "me" and "watch", belong to the start. Turning on is followed by an
  // upload, turning off by nothing, and only new texts lead to another look at the budget.
  expect(asked.slice(2)).toEqual([
    ...["sms", "ledger", "watch"],
    ...["calendar", "events"],
    ...["sms", "calendar"],
  ]);
});

/**
 * The permission check still says yes, so it is the answer to the request that keeps the chip off.
 */
const refused = () => request.mockResolvedValue("denied");
const missing = () => {
  NativeModules.SmsLedger = undefined;
  NativeModules.CalendarEvents = undefined;
};
/**
 * Tests further up use this as well, which works because their bodies run only after the whole
 * module has been evaluated.
 */
const failing = () => {
  answers.sms = failure();
  answers.calendar = failure();
};

// The hindrance comes after the start, so the chip is known to be off when it is pressed. In the
// failing rows turnSource reads me again, finds the flag still false and so reports the failure.
test.each([
  ["Texts", refused, "Text access stays off until you allow it."],
  ["Texts", missing, "Texts can be read on the sideload Android app."],
  ["Texts", failing, "Could not read texts."],
  ["Calendar", refused, "Calendar access stays off until you allow it."],
  ["Calendar", missing, "Calendar can be read on the phone."],
  ["Calendar", failing, "Could not read the calendar."],
])("%s can't be turned on: %p", async (chip, hinder, words) => {
  const { error } = await start();
  hinder();
  await press(chip);
  expect(error()).toBe(words);
  button(chip);
});

// After the failed call me still says on, which settles that nothing was turned off: the error is
// told and the chip stays.
test.each([
  ["Texts on", "Could not turn texts off."],
  ["Calendar on", "Could not turn the calendar off."],
])("%s stays so when the server fails", async (chip, words) => {
  answers.me = ALL_ON;
  const { error } = await start();
  failing();
  await press(chip);
  expect(error()).toBe(words);
  button(chip);
});

test.each([
  ["no address", { url: " " }, "Could not open Gmail."],
  ["something that is no web page", { url: "tel:112" }, "Could not open Gmail."],
  ["a failure", failure(), "Could not open Gmail."],
  ["a failure with words", failure("Mail is resting."), "Mail is resting."],
])("%s in place of the Gmail page is told", async (_, start_, words) => {
  answers.start = start_;
  const { error } = await start();
  await press("Connect Gmail");
  expect(error()).toBe(words);
  expect(openUrl).not.toHaveBeenCalled();
});

// The call fails, but the read that follows it finds the flag off. What the user wanted has
// happened, so there must be no error.
test("what the server has turned off shows as off, also when its answer is lost", async () => {
  answers.me = ALL_ON;
  const { error } = await start();
  Object.assign(answers, { me: ME, sms: failure(), calendar: failure() });
  for (const name of ["Texts", "Calendar"]) {
    await press(`${name} on`);
    button(name);
    expect(error()).toBe("");
  }
});

// With me failing too, nobody can tell whether texts are off. The error stands and the chip stays
// on until a later read settles it, which also takes the error away.
test("what was turned off without an answer shows as off once there is a line", async () => {
  answers.me = ALL_ON;
  const { error } = await start();
  Object.assign(answers, { me: failure(), sms: failure() });
  await press("Texts on");
  button("Texts on");
  expect(error()).toBe("Could not turn texts off.");
  Object.assign(answers, { me: ME, sms: {} });
  await pass(10_000);
  button("Texts");
  expect(error()).toBe("");
});

test.each([0, 130])("two presses within %i ms do one thing", async (ms) => {
  await start();
  for (const [place, chip] of ["Texts", "Calendar", "Connect Gmail"].entries()) {
    const control = button(chip);
    tap(control, place * 100);
    // Without that there is no answer yet.
    if (ms > 0) await pass(ms);
    // This is the control found before the first tap, though the chip may read "Texts on" by now.
    // Taken as a new press it would turn texts off again, and "sms" would be asked for twice.
    tap(control, place * 100);
  }
  await pass();
  expect(openUrl).toHaveBeenCalledTimes(1);
  for (const path of ["sms", "calendar"]) {
    expect(asked.filter((other) => other === path)).toHaveLength(1);
  }
});

// The assistant closes before the address for the mail page has arrived, so the late answer must
// neither open the browser nor leave an error.
test("nothing opens over what the user does once the assistant has closed", async () => {
  const { error } = await start();
  tap(button("Connect Gmail"));
  screen.unmount();
  await pass();
  expect(openUrl).not.toHaveBeenCalled();
  expect(error()).toBe("");
});

test("while a message is on its way only mail can be connected", async () => {
  await start({ isBusy: true });
  for (const chip of ["Texts", "Calendar", "Monthly budget ₹5,000"]) {
    expect(button(chip)).toBeDisabled();
  }
  expect(button("Connect Gmail")).toBeEnabled();
});

/**
 * A string matches the whole label, so this finds the field and not the chip, whose label goes on
 * with the amount.
 */
const typeBudget = (amount: string) =>
  fireEvent.changeText(screen.getByLabelText("Monthly budget"), amount);

// The failed save is checked against me: the typed "₹7,500" and the server's "7500.00" are the
// same amount, so it counts as saved.
test("a budget is saved, though the answer was lost", async () => {
  const { error } = await start();
  await press("Monthly budget ₹5,000");
  answers.budget = failure();
  answers.me = { ...ME, monthly_budget: "7500.00" };
  typeBudget("₹7,500");
  await press("Save budget");
  expect(error()).toBe("");
  button("Monthly budget ₹7,500");
});

test("a budget that was typed survives a failure, and is saved by the next press", async () => {
  const { conversation, error, onNotice } = await start();
  conversation.state.change({ threadId: "t3" });
  await press("Monthly budget ₹5,000");
  screen.getByDisplayValue("5000");

  // A blank amount is turned down on the phone, before any request.
  typeBudget(" ");
  await press("Save budget");
  expect(error()).toBe("Tell me the monthly budget as an amount.");
  expect(asked).not.toContain("budget");

  // This time me still has 5000.00, so the failure is real, and the row stays open with what was
  // typed.
  answers.budget = failure();
  typeBudget("7500");
  await press("Save budget");
  expect(error()).toBe("Could not save the budget.");
  screen.getByDisplayValue("7500");

  answers.budget = { monthly_budget: "7500.00", notice: "Nearly spent", thread_id: "t3" };
  // A notice that can't be shown mustn't make a saved budget look like a failure.
  onNotice.mockRejectedValue(new Error("No network"));
  await press("Save budget");
  // The save must be the last request of all, and it carries the amount as typed and the thread
  // that is open.
  expect(JSON.parse(String(server.mock.lastCall?.[1]?.body))).toEqual({
    amount: "7500",
    thread_id: "t3",
  });
  button("Monthly budget ₹7,500");
  expect(screen.queryByLabelText("Monthly budget")).toBeNull();
  expect(onNotice).toHaveBeenCalledWith("t3");
  expect(error()).toBe("");
});

test("an answer from before a change doesn't undo it", async () => {
  await start();
  let answerLate = (_: unknown) => {};
  answers.me = new Promise((resolve) => {
    answerLate = resolve;
  });
  // Starts a read that hangs on the promise above, so that the budget is saved while it is under
  // way.
  await comeBack();
  answers.budget = { monthly_budget: "7500.00" };
  await press("Monthly budget ₹5,000");
  typeBudget("7500");
  await press("Save budget");
  // The hanging request already holds its promise, so this only serves later reads. The old
  // answer, with 5000.00, arrives next and must be dropped.
  answers.me = { ...ME, monthly_budget: "7500.00" };
  answerLate(ME);
  await pass();
  button("Monthly budget ₹7,500");
});
