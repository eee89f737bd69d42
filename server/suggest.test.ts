/*
 * Tests the suggest endpoint through whole requests: what each mode answers, how tone, draft and
 * persona change the texts, what a call costs and what it leaves among the chats. Each test calls
 * writer for a fresh server with one signed-in account, so credits and answers do not carry over
 * from one test to the next.
 */
import { createServer } from "./app";
import { callerOf } from "./testing";

/**
 * The default of 50 credits is far more than these tests spend, so only those that pass a number
 * of their own are about cost.
 */
function writer(credits = 50) {
  const server = createServer();
  server.controls.setCredits("leo@kiru.example", credits);
  const call = callerOf(server, server.controls.signIn("leo@kiru.example"));
  const suggest = (body: object) => call("POST", "/api/v1/suggest", body);
  const textsFor = async (body: object) =>
    (await suggest(body)).body.suggestions.map(({ text }: { text: string }) => text);
  return { call, suggest, textsFor };
}

// The last column is the number of suggestions. With a tone, the first three modes still give
// three versions, while for translate the tone names a single language and so gives one.
test.each([
  ["grammar", "flirty", "concise", 3],
  ["rewrite", "dry", "warm", 3],
  ["humanize", "natural", "looser", 3],
  ["translate", "french", "tamil", 1],
])("%s depends on the draft and on the tone", async (mode, tone, otherTone, count) => {
  const { textsFor } = writer();
  const texts = await textsFor({ mode, tone, draft: "are you free tonight" });
  expect(texts).toHaveLength(count);
  // Whole lists are compared, so one differing text is enough to pass.
  expect(await textsFor({ mode, tone: otherTone, draft: "are you free tonight" })).not.toEqual(
    texts,
  );
  expect(await textsFor({ mode, tone, draft: "good luck tomorrow" })).not.toEqual(texts);
});

// The tones are joined in the order of the answer, so the order is tested too. For translate, the
// draft has to be one that is known in all three languages, because a language without a result is
// left out.
test.each([
  ["grammar", "faithful,tighter,shortest"],
  ["rewrite", "casual,warmer,sharper"],
  ["humanize", "natural,shorter,casual"],
  ["translate", "english,hinglish,keep"],
  ["detect", "verdict,natural,softer"],
])("%s without a tone answers with %s", async (mode, tones) => {
  const { body } = await writer().suggest({ mode, draft: "omw, see you" });
  expect(body.mode).toBe(mode);
  expect(body.suggestions.map(({ tone }: { tone: string }) => tone).join()).toBe(tones);
});

// The first draft gains a capital, a full stop and an emoji. The second has the shape of a letter,
// and only its capitals may change, although the same flirty tone is asked for.
test.each([
  ["see you at eight", "See you at eight. 😏"],
  ["dear ms rao,\n\nwe meet on monday.", "Dear ms rao,\n\nWe meet on Monday."],
])(
  "%j is corrected in the tone that is asked for, and a letter says no more than it did",
  async (draft, text) => {
    const { body } = await writer().suggest({ mode: "grammar", tone: "flirty", draft });
    expect(body.suggestions[0]).toMatchObject({ text, tone: "flirty" });
  },
);

test("detect tells an assistant's words from a person's", async () => {
  const { suggest } = writer();
  const stiff = "I hope this message finds you well. Furthermore, we utilize robust solutions.";
  // The reminder repeats the verdict. For the stiff draft it must give a percentage and quote the
  // draft's opening words.
  expect((await suggest({ mode: "detect", draft: stiff })).body.reminder).toMatch(/% AI\. “I hope/);
  expect((await suggest({ mode: "detect", draft: "omw" })).body.reminder).toMatch(/human/);
});

test("replies follow from the chat, one of them for a partner", async () => {
  const { suggest, textsFor } = writer();
  const about = (text: string) => ({ mode: "suggest", messages: [{ role: "them", text }] });
  // A chat without messages gives an empty list rather than a refusal.
  expect(await textsFor({ mode: "suggest", messages: [] })).toEqual([]);
  expect(await textsFor(about("Sorry I'm late"))).not.toEqual(
    await textsFor(about("Where are you?")),
  );
  const { suggestions } = (await suggest(about("Where are you?"))).body;
  expect(suggestions.length).toBeLessThanOrEqual(6);
  // The partner's reply counts towards the limit of six above.
  expect(suggestions.filter(({ kind }: { kind: string }) => kind === "partner")).toHaveLength(1);
});

test("replies sound like whoever has answered the persona questions", async () => {
  const { call, textsFor } = writer();
  const bye = { mode: "suggest", messages: [{ role: "them", text: "Good night" }] };
  // Asked once before the persona answers and once after, so the two expectations show what the
  // answers change. arrayContaining allows further texts and any order.
  expect(await textsFor(bye)).toEqual(expect.arrayContaining(["See you!", "Take care."]));
  const answers = { warmth: "dry", language: "hinglish" };
  await call("POST", "/api/v1/persona/me/onboard", { answers });
  expect(await textsFor(bye)).toEqual(
    expect.arrayContaining(["Phir milenge.", "Khayal rakhna.", "Until then."]),
  );
});

test("every call costs a credit, until there is none", async () => {
  // Enough for one call: 1.5 less 1 leaves 0.5. The second call finds less than a whole credit and
  // is refused without taking the rest, so 0.5 is still there at the end.
  const { call, suggest } = writer(1.5);
  expect((await suggest({ mode: "rewrite", draft: "hi" })).status).toBe(200);
  const refused = await suggest({ mode: "rewrite", draft: "hi" });
  expect(refused).toMatchObject({ status: 402, body: { detail: expect.any(String) } });
  expect((await call("GET", "/api/v1/me")).body.credits_remaining).toBe(0.5);
});

test("what can't be translated is refused in a sentence, and costs nothing", async () => {
  const { call, suggest } = writer(3);
  const draft = "The plumber has lost his keys again.";
  // Only one language is asked for, so a single miss leaves no suggestion at all, which is what
  // leads to the refusal.
  const refused = await suggest({ mode: "translate", tone: "hindi", draft });
  expect(refused).toMatchObject({
    status: 422,
    body: { detail: expect.stringMatching(/such as “/) },
  });
  // The credit was taken first and then given back: 3 less 1 plus 1.
  expect((await call("GET", "/api/v1/me")).body.credits_remaining).toBe(3);
});

test("each writer tool that was used stands once among the chats", async () => {
  const { call, suggest } = writer();
  // Four calls leave two chats: the second "grammar" adds none, and "suggest" is not a writer
  // tool. The names are sorted below so that the order of the chats doesn't matter.
  for (const mode of ["grammar", "rewrite", "grammar", "suggest"])
    await suggest({ mode, draft: "hi" });
  const { items } = (await call("GET", "/api/v1/threads")).body;
  expect(items.map((item: { contact_name: string }) => item.contact_name).sort()).toEqual([
    "grammar",
    "rewrite",
  ]);
  expect(items[0].app_package).toBe("com.kiru.type.writer");
});
