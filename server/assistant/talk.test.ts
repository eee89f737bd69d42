/*
 * Tests the assistant through its HTTP routes. Single questions go through ask, which builds a
 * world with a fixed clock, mounts the routes for one account and returns the answer.
 * Conversations use startWithPhones, whose functions send requests as one user and whose controls
 * show the outbox and set credits. Expected names, pages and addresses come from the data those
 * worlds start with, so a change there can break tests here.
 */
import { linkRuns } from "../../src/assistant/reply/link-runs";
import { presentReply } from "../../src/assistant/reply/presented-reply";
import { type Account, accountAt } from "../accounts";
import { finishAnalysis } from "../finds/analysis";
import { saveFind } from "../finds/library";
import { createRoutes } from "../http";
import { startWithPhones } from "../testing-phones";
import { createWorld, type World } from "../world";
import type { Answer } from "./answer";
import { mailboxOf } from "./mailbox";
import { phoneZoneOf } from "./phone-time";
import { talkRoutes } from "./talk";
import type { Task } from "./tasks";

/**
 * The full path, for requests through startWithPhones. In ask the routes are mounted at the root,
 * without the "/api/v1" prefix.
 */
const THREADS = "/api/v1/assistant/threads";

/** Asks the assistant as Asha, on a Wednesday morning, with her Gmail connected. */
async function ask(text: string, prepare?: (world: World, asha: Account) => void): Promise<Answer> {
  // The dates expected below hang on this moment: tomorrow is 24 December and Friday is the 25th.
  const world = createWorld(() => Date.parse("2026-12-23T10:30:00Z"), 0);
  const asha = accountAt(world, "asha@kiru.example");
  // Set before prepare runs, so that a test can take the connection away again.
  mailboxOf(world, asha).address = "asha@gmail.example";
  prepare?.(world, asha);

  const routes = createRoutes();
  // Stands in for signing in. It is registered ahead of the routes, so the account is set by the
  // time their handlers ask for it.
  routes.use((context, next) => {
    context.set("account", asha);
    return next();
  });
  routes.route("/", talkRoutes(world));
  // The place is what "near me", "nearby" and a weather question without a town fall back on.
  const body = JSON.stringify({ text, place: "Indiranagar" });
  const answer = await routes.request("/assistant/threads", { method: "POST", body });
  const { messages }: Task = await answer.json();
  // The new task holds the user's message at 0 and the answer at 1.
  return messages[1];
}

// Each row has a question, the kind of face its answer is presented as, and words that must occur
// in that face.
test.each([
  ["what's going on", "rail", "kiru://person/diya"],
  ["what did I save?", "rail", '"image":"find:'],
  ["what did I save about Hampi?", "rail", "Crossing the river in a basket"],
  ["who is on People?", "rail", '"image":"portrait:kabir-2"'],
  ["weather in goa", "stats", '"intro":"Goa, Wednesday 23 December'],
  ["What’s the weather tomorrow?", "stats", '"intro":"Indiranagar, Thursday 24 December'],
  ["restaurants near me", "rows", "Restaurants near Indiranagar"],
  ["best cafés nearby", "rows", "A café with a drawing table"],
  ["cheap hotels in new delhi", "rows", "Hotels near New Delhi"],
  ["read the page I saved about ferns", "text", "A flower is an advertisement."],
  ["what's in my inbox", "rows", "Hampi: the packing list"],
  ["unread mail", "rows", "Pages 27 to 32"],
  ["mail from leena", "text", "The fern is wonderful."],
  ["mail from nobody", "text", "no mail from nobody"],
  ["that mango cake", "text", "Mango milk cake for twenty"],
  ["what did Priya say?", "text", "Alphonso or nothing."],
  ["thanks!", "text", "Any time."],
  ["blub", "bullets", "What I can do"],
])("%s", async (text, kind, words) => {
  const face = presentReply((await ask(text)).body);
  expect(face.kind).toBe(kind);
  // Searching the JSON finds the words in whichever field they land, so a row can also check an
  // image or an intro by its key.
  expect(JSON.stringify(face)).toContain(words);
  // Marks for bold or cards that are still there would be shown to the user as they stand.
  expect(JSON.stringify(face)).not.toMatch(/\*\*|\[\[/);
});

test("a save that can't be read is no page to read aloud", async () => {
  // The analysis is finished before the question is asked, so the answer meets a failed save and
  // not one still being read.
  const { body } = await ask("read the page I saved about a souffle", (world, asha) => {
    finishAnalysis(saveFind(world, asha, { url: "https://tins.example/a-failed-souffle" }));
  });
  expect(body).toContain("This page didn't open for me.");
});

test("an address that a letter has broken in two can be followed", async () => {
  const { body } = await ask("mail from Kagaz");
  // The whole address must be the target of one link; a link to its first half alone would not
  // pass.
  const links = linkRuns(body).map(({ href }) => href);
  expect(links).toContain("https://kagaz.example/track/8841/gouache-set?from=letter");
});

test("mail stays unread to the assistant until Gmail is connected", async () => {
  const { body } = await ask("what's in my inbox", (world, asha) => {
    mailboxOf(world, asha).address = "";
  });
  expect(body).toContain("I can't see your mail yet.");
});

// Times are the phone's own and carry no zone. Nine o'clock is over by 10:30, so "at 9" means the
// next day, and 4 March falls in the next year. Only the fields listed in a row are compared.
test.each([
  ["add dentist friday 4 pm", { title: "Dentist", starts_at: "2026-12-25T16:00:00" }],
  [
    "remind me tomorrow at 8 to call Amma",
    { title: "Call Amma", starts_at: "2026-12-24T08:00:00" },
  ],
  ["add swim at 9", { title: "Swim", starts_at: "2026-12-24T09:00:00" }],
  ["add Amma's birthday on 4 March", { starts_at: "2027-03-04", all_day: true }],
  [
    "add lunch to my calendar tomorrow 1-2:30 pm at The Brass Ladle",
    { title: "Lunch", location: "The Brass Ladle", ends_at: "2026-12-24T14:30:00" },
  ],
])("%s", async (text, event) => {
  const { pending_event } = await ask(text);
  expect(pending_event).toMatchObject({ ...event, status: "pending" });
});

test("tomorrow is the phone's", async () => {
  const { pending_event } = await ask("add tea tomorrow 5 pm", (world, asha) => {
    // Fourteen hours ahead, 10:30 UTC on the 23rd is 00:30 on the 24th, so tomorrow is the 25th.
    phoneZoneOf(world, asha).offsetMinutes = 14 * 60;
  });
  expect(pending_event?.starts_at).toBe("2026-12-25T17:00:00");
});

// The day is missing, doesn't exist or is past. None of these may stage an event on a guessed
// date.
test.each(["add dentist", "add party 31 February", "add party on 2020-01-01"])(
  "%s: asks for the day",
  async (text) => {
    const { pending_event, suggestions } = await ask(text);
    expect(pending_event).toBeUndefined();
    // The suggestion begins the order anew, so that the user only has to complete it.
    expect(suggestions?.[0].fill).toMatch(/^add /);
  },
);

test("a task is named by its first message, and goes on", async () => {
  const { leo } = startWithPhones();
  expect((await leo("GET", THREADS)).body.items).toEqual([]);
  const { body: first } = await leo("POST", THREADS, { text: "what did I save?" });
  // A second task comes in between, to show that the next message joins the first by its id and
  // not the newest one.
  await leo("POST", THREADS, { text: "weather in Pune" });
  const { body } = await leo("POST", `${THREADS}/${first.id}/messages`, {
    text: "note that the studio door is green",
  });
  // Two exchanges make four messages, so the answer to the note is at 3.
  expect(body.messages).toHaveLength(4);
  expect((await leo("GET", `/api/v1/finds/${body.messages[3].note_id}`)).body.mine).toBe(true);
  // The later note has not changed the first task's title.
  expect((await leo("GET", THREADS)).body.items).toEqual([
    { id: first.id, title: "What did I save?" },
    { id: expect.any(String), title: "Weather in Pune" },
  ]);
});

test("a mail goes out once, and only on the user's word", async () => {
  const { asha, controls } = startWithPhones();
  const { body: task } = await asha("POST", THREADS, { text: "Email Leena about page 27" });
  const [, staged] = task.messages;
  expect(staged).toMatchObject({ pending_mail: { status: "pending", to: "Leena Thomas" } });
  // Asking for a mail only stages it.
  expect(controls.outbox()).toEqual([]);

  const send = () => asha("POST", `${THREADS}/${task.id}/messages/${staged.id}/send`);
  // Both requests start before either has finished, like a double tap. The outbox must still hold
  // one mail, with the staged draft as its text.
  const [{ body }] = await Promise.all([send(), send()]);
  expect(body.pending_mail.status).toBe("sent");
  expect(controls.outbox()).toEqual([
    expect.objectContaining({ to: "leena@post.example", subject: "Page 27", text: staged.draft }),
  ]);
});

// "tomas" must find Tomás despite the accent, and "Dr. Pinto" keeps his title in the greeting.
// Since ask connects Gmail, people who wrote to Asha come before her contacts, which gives Leena
// Thomas her redpen address. A bare address has no name to greet.
test.each([
  [
    "Email tomas that the sign is lovely",
    "tomas@post.example",
    /^Hi Tomás,\n\nThe sign is lovely\./,
  ],
  ["Mail Diya: ready!", "diya@post.example", /^Hi Diya,\n\nReady!/],
  ["Email Leena Thomas: ready!", "leena@redpen.example", /^Hi Leena,\n\nReady!/],
  ["Email Dr. Pinto asking if he is in", "dentist@post.example", /^Hi Dr. Pinto,\n\nAre you in\?/],
  ["Email ivo@post.example about tea", "ivo@post.example", /^Hello,\n\nDo you have a moment/],
])("%s", async (text, address, draft) => {
  expect(await ask(text)).toMatchObject({
    pending_mail: { address },
    draft: expect.stringMatching(draft),
  });
});

test("a mail to somebody unknown waits for their address", async () => {
  const { body, pending_mail } = await ask("Email Zebedee about tea");
  // Without an address nothing is staged, so a later "yes" has no mail to send.
  expect(pending_mail).toBeUndefined();
  expect(body).toContain("no address for Zebedee");
});

test("the user's word can be a message", async () => {
  const { asha, controls } = startWithPhones();
  const { body: task } = await asha("POST", THREADS, { text: "Email Kabir that I'm late" });
  const say = (text: string) => asha("POST", `${THREADS}/${task.id}/messages`, { text });
  // Two mails are now pending in one task. Agreement counts for the last answer alone, so Kabir's
  // must stay unsent.
  await say("Email Diya that I'm late");
  const { body } = await say("yes, send it");
  // Message 3 is Diya's staged mail, changed in place; the reply to "yes, send it" comes after it.
  expect(body.messages[3].pending_mail.status).toBe("sent");
  expect(controls.outbox().map(({ to }) => to)).toEqual(["diya@post.example"]);
});

test("an event that stands in the phone's calendar is no longer pending", async () => {
  const { leo } = startWithPhones();
  const { body: task } = await leo("POST", THREADS, { text: "add dentist friday 4 pm" });
  const { id } = task.messages[1];
  // Plays the phone's part, reporting that it has written the event.
  const { body } = await leo("POST", `${THREADS}/${task.id}/messages/${id}/calendar`);
  expect(body).toMatchObject({ id, pending_event: { title: "Dentist", status: "added" } });
});

test("drafts are in the user's own voice once they have agreed to it", async () => {
  const { asha } = startWithPhones();
  const draft = async () => {
    const text = "Draft a message: tell Kabir I'm late";
    return (await asha("POST", THREADS, { text })).body.messages[1];
  };
  // The first draft is in the plain voice and brings the offer.
  expect(await draft()).toMatchObject({
    draft: "Hey Kabir, I'm late.",
    clone_offer: true,
  });
  // The offer isn't repeated on the second draft, although nobody has accepted it yet.
  expect((await draft()).clone_offer).toBeUndefined();
  await asha("POST", "/api/v1/assistant/clone", { accept: true });
  expect((await draft()).draft).toBe("Arre Kabir, late ho gaya.");
});

// The texts of a row are said in turn within one task, and only the last answer is checked. "No"
// must not be taken for a town, and "Goa" means nothing after an answer that asked for no place.
test.each([
  [["add dentist", "friday 4 pm"], /^\*\*Dentist\*\* on Friday/],
  [["weather", "Goa"], /^\*\*Goa\*\*/],
  [["weather", "no"], /^Alright/],
  [["Email Kabir", "the bus is late", "yes, send it"], /^Sent to Kabir/],
  [["what's in my inbox", "Goa"], /^I don't know that one/],
])("%j goes on where the assistant has asked", async (texts, answer) => {
  const { asha } = startWithPhones();
  let path = THREADS;
  let task: Task | undefined;
  for (const text of texts) {
    task = (await asha("POST", path, { text })).body;
    // The first text creates the task; the later ones go to its messages.
    path = `${THREADS}/${task?.id}/messages`;
  }
  expect(task?.messages.at(-1)?.body).toMatch(answer);
});

test("who is out of credits gets no answer, and no task", async () => {
  const { asha, controls } = startWithPhones();
  const { body: before } = await asha("GET", THREADS);
  controls.setCredits("asha@kiru.example", 0);
  // The whole reply is compared, so a refusal can't carry an answer along.
  expect(await asha("POST", THREADS, { text: "hello" })).toEqual({
    status: 402,
    body: { detail: expect.stringContaining("credits") },
  });
  expect((await asha("GET", THREADS)).body).toEqual(before);
});
