/*
 * Checks over the HTTP routes how a persona comes about and changes: by written answers, by an
 * interview, by patches and by a new name of the account. Each test starts from its own server and
 * sign-in; within a test the calls build on each other, so their order counts.
 */
import { createServer } from "./app";
import { callerOf } from "./testing";

function newcomer() {
  const server = createServer();
  return callerOf(server, server.controls.signIn("leo@kiru.example"));
}

test("a newcomer has no persona until the questions are answered", async () => {
  const call = newcomer();
  const empty = (await call("GET", "/api/v1/persona/me")).body;
  expect(empty).toMatchObject({ source: "", wizard_answers: {}, display_name: "", voice: "" });

  // The padded name shows that display_name is trimmed, and that an account still without a name
  // takes it over.
  const dry = await call("POST", "/api/v1/persona/me/onboard", {
    answers: { name: " Leo ", warmth: "dry", length: "one_liners" },
  });
  expect(dry.body).toMatchObject({ source: "onboarding", display_name: "Leo" });
  expect((await call("GET", "/api/v1/me")).body.user.display_name).toBe("Leo");
  // A second round replaces the answers as a whole: name and length are gone afterwards, not
  // merged with the new warmth.
  const warm = await call("POST", "/api/v1/persona/me/onboard", { answers: { warmth: "warm" } });
  expect(warm.body.voice).not.toBe(dry.body.voice);
  expect(warm.body.wizard_answers).toEqual({ warmth: "warm" });
});

test("a gender that is set later replaces the answer from the questions", async () => {
  const call = newcomer();
  // The route does not compare answers with the wizard's options, so "other" passes although no
  // option has that id.
  await call("POST", "/api/v1/persona/me/onboard", { answers: { gender: "other" } });
  const { body } = await call("PATCH", "/api/v1/persona/me", { gender: "man" });
  expect(body).toMatchObject({ wizard_answers: { gender: "man" }, traits: { gender: "man" } });
});

test("another name of the account is the persona's too", async () => {
  const call = newcomer();
  await call("PATCH", "/api/v1/me", { display_name: "Leo" });
  // Nothing has been answered yet, so the account's name must not slip in as an answer.
  expect((await call("GET", "/api/v1/persona/me")).body.wizard_answers).toEqual({});

  await call("POST", "/api/v1/persona/me/onboard", { answers: { name: "Leo", warmth: "dry" } });
  await call("PATCH", "/api/v1/me", { display_name: "Leonard" });
  // A patch without a name must leave the persona's name alone.
  await call("PATCH", "/api/v1/me", { bio: "Goa" });
  expect((await call("GET", "/api/v1/persona/me")).body).toMatchObject({
    display_name: "Leonard",
    wizard_answers: { name: "Leonard", warmth: "dry" },
  });
});

test("the writer lists are kept as they were picked", async () => {
  const call = newcomer();
  // One list in each patch: the second must not clear the first.
  await call("PATCH", "/api/v1/persona/me", { rewrite_styles: ["dry", "warm"] });
  await call("PATCH", "/api/v1/persona/me", { translate_languages: ["tamil"] });
  expect((await call("GET", "/api/v1/persona/me")).body).toMatchObject({
    rewrite_styles: ["dry", "warm"],
    translate_languages: ["tamil"],
  });
});

// With "there" as the first name, the name comes from what [You] said or stays empty; the
// interviewer's own "my name is Kiru" must not count.
test.each([
  [
    "[Kiru] my name is Kiru\n[You] haan yaar, call me Leo, I am from Goa",
    "there",
    "Leo",
    "hinglish",
  ],
  ["[You] I write long letters to my mother", "Leonard", "Leonard", "english"],
  ["[You] I write long letters to my mother", "there", "", "english"],
])(
  "the interview %j with %j tells the name %j and %s",
  async (transcript, first, name, language) => {
    const body = { transcript, user_first_name: first };
    const persona = (await newcomer()("POST", "/api/v1/persona/me/onboard-voice", body)).body;
    expect(persona).toMatchObject({ display_name: name, wizard_answers: { language } });
    expect(persona.traits.gender).toBe("");
  },
);

test("an interview in which only the interviewer spoke is refused", async () => {
  const body = { transcript: "[Kiru] Hello? Are you there?", user_first_name: "" };
  const answer = await newcomer()("POST", "/api/v1/persona/me/onboard-voice", body);
  expect(answer.status).toBe(400);
});
