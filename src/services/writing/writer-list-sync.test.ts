import { waitFor } from "@testing-library/react-native";
import * as clock from "../../platform/steady-clock";
import { fakeKeyboardSide } from "../../platform/testing";
import { endSession } from "../http/ended-sessions";
import { fetchSelfPersona, patchSelfPersona } from "../persona/persona-client";
import { settleChoices } from "../shared-store/choices";
import { watchChoices } from "../shared-store/known-choices";
import { startServer } from "../testing";
import {
  saveWriterSuggestions,
  seedTranslateLanguagesIfUnset,
  syncWriterSuggestionsFromPersona,
} from "./writer-list-sync";

const PERSONA = "/api/v1/persona/me";

afterEach(() => jest.restoreAllMocks());

/** A newcomer, whose persona has no lists yet. */
function signIn() {
  const { controls, session } = startServer("leo@kiru.example");
  const sent = () =>
    controls.requests().flatMap(({ method, body }) => (method === "PATCH" ? [body] : []));
  return { controls, session, sent };
}

test("the persona's lists reach the keyboard, and picks on top of them the persona", async () => {
  const { stored } = fakeKeyboardSide({
    translate_languages: '["tamil","hindi"]',
    rewrite_styles: '["dry","warm"]',
    humanize_styles: '["spoken"]',
  });
  const { session, sent } = signIn();
  const persona = { translate_languages: ["hindi", "french"], rewrite_styles: ["warm"] };

  const texts = await syncWriterSuggestionsFromPersona(persona, session, watchChoices());

  expect(texts).toEqual({
    translate_languages: '["hindi","french"]',
    rewrite_styles: '["warm","dry"]',
    humanize_styles: '["spoken"]',
  });
  expect(Object.fromEntries(stored)).toMatchObject(texts);
  await waitFor(() =>
    expect(sent()).toEqual([{ rewrite_styles: ["warm", "dry"], humanize_styles: ["spoken"] }]),
  );
});

test("a newcomer's own language is the first to translate into", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, sent } = signIn();
  const persona = { wizard_answers: { language: "hinglish" } };

  expect(await syncWriterSuggestionsFromPersona(persona, session, watchChoices())).toEqual({
    translate_languages: '["hinglish"]',
    rewrite_styles: "",
    humanize_styles: "",
  });
  expect(stored.get("translate_languages")).toBe('["hinglish"]');
  await waitFor(() => expect(sent()).toEqual([{ translate_languages: ["hinglish"] }]));
});

test.each([
  ["Hindi ", '["hindi"]'],
  ["French", "[]"],
])("an empty translate list of a writer of %j becomes %s", async (language, text) => {
  fakeKeyboardSide({ translate_languages: "[]" });
  expect(await seedTranslateLanguagesIfUnset({ language })).toBe(text);
});

test("signed out, the keyboard gets its lists and the server hears nothing", async () => {
  const { stored } = fakeKeyboardSide({ rewrite_styles: '["dry"]' });
  const { controls, session } = signIn();

  await syncWriterSuggestionsFromPersona(
    { translate_languages: ["tamil"] },
    { ...session, deviceKey: "" },
    watchChoices(),
  );
  await saveWriterSuggestions("humanize", ["messy"], { ...session, deviceKey: "" });

  expect(stored.get("translate_languages")).toBe('["tamil"]');
  expect(stored.get("humanize_styles")).toBe('["messy"]');
  expect(controls.requests()).toEqual([]);
});

test("of two quick saves the second stays, here and in the persona", async () => {
  const { stored } = fakeKeyboardSide();
  const { controls, session } = signIn();
  controls.answerNext({ path: PERSONA, method: "PATCH", delayMs: 50 });

  await Promise.all([
    saveWriterSuggestions("rewrite", ["warm"], session),
    saveWriterSuggestions("rewrite", ["warm", "dry"], session),
  ]);

  expect(stored.get("rewrite_styles")).toBe('["warm","dry"]');
  await settleChoices(session);
  const persona = await fetchSelfPersona(session);
  expect(persona.rewrite_styles).toEqual(["warm", "dry"]);
});

test("a save that the server refuses still reaches the keyboard", async () => {
  const { stored } = fakeKeyboardSide();
  const { controls, session } = signIn();
  controls.answerNext({ path: PERSONA, method: "PATCH", status: 500 });

  expect(await saveWriterSuggestions("humanize", [], session)).toBe(
    '["natural","shorter","casual"]',
  );
  expect(stored.get("humanize_styles")).toBe('["natural","shorter","casual"]');
});

test("a pick that was taken off elsewhere doesn't come back from this phone", async () => {
  const { stored } = fakeKeyboardSide();
  const { session } = signIn();
  await saveWriterSuggestions("rewrite", ["warm", "dry"], session);
  await settleChoices(session);

  // Right after the own picks, an answer could still be one from before them.
  jest.spyOn(clock, "steadyNow").mockReturnValue(clock.steadyNow() + 10_000);
  const persona = await patchSelfPersona(session, { rewrite_styles: ["warm"] });
  await syncWriterSuggestionsFromPersona(persona, session, watchChoices());
  await settleChoices(session);
  expect(stored.get("rewrite_styles")).toBe('["warm"]');
  expect((await fetchSelfPersona(session)).rewrite_styles).toEqual(["warm"]);
});

test("after a sign-out neither a persona nor a pick reaches the store", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, sent } = signIn();
  endSession(session);
  const persona = { rewrite_styles: ["warm"], wizard_answers: { language: "hindi" } };
  await syncWriterSuggestionsFromPersona(persona, session, watchChoices());
  expect(await saveWriterSuggestions("humanize", ["spoken"], session)).toBe("");
  expect([...stored]).toEqual([]);
  expect(sent()).toEqual([]);
});
