/*
 * Checks what the assistant makes of a phone's texts and calendar, and how the budget notice and
 * the Gmail link behave. Most tests set the clock with startAtFour(), upload the samples with
 * connect() and put a question with ask(), which reads the reply through the app's own
 * presentReply. The expected sums and days follow from the samples together with that fixed time,
 * so changing either means working them out again.
 */
import { presentReply } from "../../src/assistant/reply/presented-reply";
import { DAY, MINUTE } from "../clock";
import { type Phone, startWithPhones } from "../testing-phones";

const ASSISTANT = "/api/v1/assistant";
/**
 * Minutes ahead of UTC: 5 hours 30 are 330.
 */
const INDIA = 330;

/**
 * Times are in UTC, and each also makes the fingerprint, so no two rows may share one. Only four
 * rows are payments: 249, 1,299.50 and 50 in December, 85 in November. The refund, the salary, the
 * autopay still to come and the OTP must not count as spent.
 */
const TEXTS = [
  ["12-22T17:30", "Rs.249.00 debited from A/c XX4821 to CHAI CORNER on 22-12-26. - Lotus Bank"],
  ["12-23T04:00", "INR 1,299.50 spent on Lotus Bank Card XX7730 at DAILY BASKET on 23-12-26."],
  ["12-23T05:00", "A/c XX12 debited for Rs 50 on 23-Dec-26; CHAI CORNER credited. Avl bal Rs 900"],
  ["12-18T05:00", "Refund of Rs.399.00 from TRAILHEAD credited to A/c XX4821. - Lotus Bank"],
  ["12-01T05:00", "Rs.42,000.00 credited to A/c XX4821 on 01-12-26. Salary. - Lotus Bank"],
  ["11-20T05:00", "Rs.85.00 debited from A/c XX4821 to METRO CARD. - Lotus Bank"],
  ["12-23T06:00", "Rs 640 will be debited on 25-12-26 for STREAMLY autopay. - Lotus Bank"],
  ["12-23T06:10", "482913 is your OTP for Rs 500.00 at KAGAZ ART. Do not share."],
  [
    "12-22T05:00",
    'Kagaz Art: your order "Gouache set" has shipped and arrives Thu 24 Dec. Track: https://kagaz.example/t/8841',
  ],
  ["12-20T05:00", "Daily Basket: your order 55120 is out for delivery today."],
  ["12-20T13:10", "Daily Basket: your order 55120 was delivered at 6:40 pm."],
  ["12-22T06:00", "Your parcel 77KX is delayed. New date: Sat 26 Dec. - Northwind Courier"],
].map(([at, body]) => ({
  fingerprint: `sms:${at}`,
  sender: "VM-LOTUSB",
  body,
  received_at: `2026-${at}:00Z`,
}));

/**
 * A date alone has ten characters, and that makes the event an all-day one.
 */
const event = (title: string, starts_at: string, ends_at: string, location = "") => ({
  fingerprint: `event:${title}`,
  title,
  location,
  starts_at,
  ends_at,
  all_day: starts_at.length === "2026-12-24".length,
});
/**
 * Out of order on purpose of the checks: Badminton is the last to come but stands first, and
 * Stand-up is over by four, so "what's next" has to skip it.
 */
const EVENTS = [
  event("Badminton", "2026-12-25T19:00:00+05:30", "2026-12-25T20:30:00+05:30", "Court 3"),
  event("Stand-up", "2026-12-23T10:00:00+05:30", "2026-12-23T10:30:00+05:30"),
  event("Lunch with Diya", "2026-12-23T18:00:00+05:30", "2026-12-23T19:00:00+05:30"),
  event("Rent is due", "2026-12-24", "2026-12-24"),
];

/** Leo's phone on a Wednesday, at 4 pm in India. */
function startAtFour() {
  const { leo, controls, server } = startWithPhones();
  controls.setTime(Date.parse("2026-12-23T10:30:00Z"));
  return { leo, controls, server };
}

/**
 * Both sources are switched on before anything is uploaded. The ledger's answer is returned
 * because a test reads its count of deliveries.
 */
async function connect(phone: Phone, offset = INDIA) {
  const uploaded = { tz_offset_minutes: offset };
  await phone("POST", `${ASSISTANT}/sms`, { enabled: true });
  await phone("POST", `${ASSISTANT}/calendar`, { enabled: true });
  await phone("POST", `${ASSISTANT}/calendar/events`, { ...uploaded, items: EVENTS });
  return phone("POST", `${ASSISTANT}/ledger`, { ...uploaded, items: TEXTS });
}

async function ask(phone: Phone, text: string) {
  const { body } = await phone("POST", `${ASSISTANT}/threads`, { text });
  // The new task opens with the user's message, so the reply is the second.
  return presentReply(body.messages[1].body);
}

// Each row has a question, the kind of face that shows the reply, and pieces that must appear in
// it. December's 249 + 1,299.50 + 50 make 1,598.50 spent; less the refund of 399, the budget
// counts 1,199.50.
test.each([
  [
    "analyze my payment for today",
    "stats",
    ["₹1,349.50 spent today", '"₹1,299.50","label":"Daily'],
  ],
  ["what did I spend yesterday", "text", ["₹249 spent yesterday, at Chai Corner."]],
  ["how much did I spend this week?", "stats", ["₹1,598.50", '"₹299","label":"Chai Corner"']],
  ["spending this month", "stats", ["₹1,598.50 spent", "₹399 came back."]],
  ["what did I spend in november", "text", ["₹85 spent in November, at Metro Card."]],
  ["what did I spend from 20 to 22 December", "text", ["₹249", "to Tuesday 22 December, at Chai"]],
  ["how much did I spend at chai corner", "text", ["₹299 spent at Chai Corner this month."]],
  ["how much did I spend on groceries", "text", ["no payment at “groceries” this month."]],
  [
    "list my payments",
    "rows",
    ["4 payments", '"title":"Metro Card","detail":"₹85"', "20 November"],
  ],
  ["any refunds?", "text", ["One refund:", "Trailhead", "₹399 on 18 December"]],
  ["how's my budget", "text", ["no budget yet", "₹1,199.50"]],
  [
    "list my deliveries",
    "rows",
    [
      "2 on the way, 1 delivered",
      '"title":"Gouache set","detail":"Kagaz Art, expected","when":"24 December","url":"https://kagaz',
      '"title":"Parcel 77KX","detail":"Northwind Courier, delayed, expected","when":"26 December"',
      '"title":"Order 55120","detail":"Daily Basket, delivered","when":"20 December"',
    ],
  ],
  ["is my parcel arriving tomorrow?", "text", ["1 on the way tomorrow", "https://kagaz.example"]],
  ["what was delivered", "text", ["1 delivered", "Order 55120"]],
  ["what's on today", "rows", ['"Stand-up","detail":"10 am to 10:30 am"', "Lunch with Diya"]],
  ["what's on tomorrow", "text", ["Rent is due\nAll day on 24 December"]],
  ["and friday?", "text", ["One event on Friday 25 December:", "7 pm to 8:30 pm, Court 3"]],
  ["am I free on saturday", "text", ["nothing on Saturday 26 December"]],
  ["what do I have tomorrow?", "text", ["Rent is due"]],
  ["list my events", "rows", ["3 events to come", '"title":"Badminton"', "25 December"]],
  ["what's next", "rows", ['Next:","cards":[{"title":"Lunch with Diya"']],
  // These only sound like it.
  ["budget hotels in Goa", "rows", ["Hotels near Goa"]],
  ["add meeting with Kabir", "text", ["When is it?"]],
  ["weather tomorrow in Goa", "stats", ["Goa, Thursday 24 December"]],
])("%s", async (text, kind, words) => {
  const { leo } = startAtFour();
  await connect(leo);
  const face = await ask(leo, text);
  // Faces other than text are compared as JSON, so a piece may span several fields, and then their
  // order matters.
  const shown = face.kind === "text" ? face.body : JSON.stringify(face);
  for (const word of words) expect(shown).toContain(word);
  expect(face.kind).toBe(kind);
});

// Each question is asked twice: with the sources off, and with them on but nothing uploaded.
test.each([
  ["list my payments", "can't see your payment and delivery texts yet", "tell of no payment"],
  ["list my deliveries", "can't see your payment and delivery texts yet", "nothing is to come"],
  ["what's on today", "can't see your calendar yet", "has nothing today"],
])("%s: says that it is off, or that there is nothing", async (text, whenOff, whenEmpty) => {
  const { leo } = startAtFour();
  expect(await ask(leo, text)).toMatchObject({ body: expect.stringContaining(whenOff) });
  await leo("POST", `${ASSISTANT}/sms`, { enabled: true });
  await leo("POST", `${ASSISTANT}/calendar`, { enabled: true });
  expect(await ask(leo, text)).toMatchObject({ body: expect.stringContaining(whenEmpty) });
});

test("the phone's zone decides which day it was", async () => {
  const { leo } = startAtFour();
  const [text] = TEXTS;
  // 20:00 UTC on the 22nd is 1:30 on the 23rd in India, so the same text is from today there and
  // from yesterday at offset 0.
  const late = { ...text, received_at: "2026-12-22T20:00:00Z" };
  await leo("POST", `${ASSISTANT}/sms`, { enabled: true });
  const spent = async (offset: number) => {
    const upload = { items: [late], tz_offset_minutes: offset };
    await leo("POST", `${ASSISTANT}/ledger`, upload);
    return ask(leo, "analyze my payment for today");
  };
  expect(await spent(INDIA)).toMatchObject({ body: "₹249 spent today, at Chai Corner." });
  expect(await spent(0)).toMatchObject({ body: "Your texts tell of no payment today." });
});

test("what the phone sends again counts once, and an event that it leaves out is gone", async () => {
  const { leo } = startAtFour();
  // Four texts tell of deliveries, but two are about order 55120, which is why the list above
  // shows three.
  expect((await connect(leo)).body).toEqual({ deliveries: 4 });
  await connect(leo);
  expect(await ask(leo, "list my payments")).toMatchObject({
    intro: "4 payments, the latest first:",
  });
  // Only Friday's Badminton is sent this time, so today's two events have to go.
  const upload = { items: EVENTS.slice(0, 1), tz_offset_minutes: INDIA };
  await leo("POST", `${ASSISTANT}/calendar/events`, upload);
  expect(await ask(leo, "what's on today")).toMatchObject({
    body: expect.stringMatching(/nothing/),
  });
});

test("a spent budget is told of once a month, in the open task", async () => {
  const { leo, controls } = startAtFour();
  await connect(leo);
  const { body: task } = await leo("POST", `${ASSISTANT}/threads`, { text: "hello" });
  const open = { thread_id: task.id };
  const set = (amount: string) => leo("POST", `${ASSISTANT}/budget`, { amount, ...open });
  const watch = async () => (await leo("POST", `${ASSISTANT}/budget/watch`, open)).body;

  expect((await set("a lot")).status).toBe(400);
  // Without the refund, the month would have cost more.
  expect((await set("1,199.50")).body).toEqual({ monthly_budget: "1199.50" });
  // The budget of 1,199.50 above brought no notice, because the cost only equals it. At 1,000 the
  // cost is higher, and the notice comes with the answer.
  const notice = "Your budget for this month is spent: ₹1,199.50 of ₹1,000.";
  expect((await set(" ₹1,000 ")).body).toEqual({ monthly_budget: "1000.00", notice, ...open });
  // December's notice has been given, so watching again stays silent.
  expect(await watch()).toEqual({ monthly_budget: "1000.00" });
  const { body } = await leo("GET", `${ASSISTANT}/threads/${task.id}`);
  expect(body.messages.at(-1)).toMatchObject({ role: "assistant", body: notice });

  // It is now 23 January: a new month could bring a new notice, but nothing has been spent in it
  // yet.
  controls.advanceTime(31 * DAY);
  expect(await watch()).toEqual({ monthly_budget: "1000.00" });
  // A copy, so the shared sample keeps its body. It needs a fingerprint of its own, or it would
  // pass for the December text sent again.
  const text = { ...TEXTS[0], fingerprint: "sms:january", received_at: "2027-01-20T05:00:00Z" };
  text.body = "Rs 2,000 paid to KAGAZ ART";
  await leo("POST", `${ASSISTANT}/ledger`, { items: [text], tz_offset_minutes: INDIA });
  expect(await watch()).toMatchObject({ notice: expect.stringContaining("₹2,000"), ...open });
});

test("a budget notice doesn't come between the user and a mail that waits", async () => {
  const { leo } = startAtFour();
  await connect(leo);
  // Leaves a mail in the task that is pending until the user agrees.
  const text = "Email ivo@post.example about tea";
  const { body: task } = await leo("POST", `${ASSISTANT}/threads`, { text });
  // One rupee is far below the month's cost, so a notice is due at once. As the open task is
  // waiting, it has to go into a new one.
  const budget = { amount: "1", thread_id: task.id };
  const { thread_id } = (await leo("POST", `${ASSISTANT}/budget`, budget)).body;
  expect(thread_id).not.toBe(task.id);
  expect((await leo("GET", `${ASSISTANT}/threads/${thread_id}`)).body.title).toBe("Budget");
});

test("Gmail is connected by the button of a page, whose link works once and for a while", async () => {
  const { leo, server, controls } = startAtFour();
  const link = async (): Promise<string> => (await leo("GET", `${ASSISTANT}/gmail/start`)).body.url;
  // Goes to the server directly and without a device key, as a browser opening the link would.
  const visit = async (url: string, method = "GET") =>
    (await server.fetch(new Request(url, { method }))).status;
  const isConnected = async () => (await leo("GET", `${ASSISTANT}/me`)).body.gmail_connected;

  const first = await link();
  // Long enough for the unused link to run out.
  controls.advanceTime(20 * MINUTE);
  expect(await visit(first, "POST")).toBe(410);

  const url = await link();
  // Opening the page connects nothing yet; only the POST of its button does.
  expect(await visit(url)).toBe(200);
  expect(await isConnected()).toBe(false);
  expect(await visit(url, "POST")).toBe(200);
  expect(await isConnected()).toBe(true);
  // The link was used up by the first POST, so pressing again answers 410 like an expired one.
  expect(await visit(url, "POST")).toBe(410);
});
