/*
 * Tests the user's pages through YouScreen, by pressing what is drawn and reading what is shown,
 * against a fake server and a fake store on the keyboard's side. Each test calls open, lines up
 * special answers with controls.answerNext before the request they are meant for, and then draws
 * with start. Delays are played through with pass, which lets time go by. What was saved is
 * checked in the keyboard's store or by fetching the persona again.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { briefNews } from "../../platform/brief-news";
import type { createListeners } from "../../platform/store";
import { fakeKeyboardSide } from "../../platform/testing";
import { fetchMe } from "../../services/account/account-client";
import { fetchSelfPersona, onboardSelfPersona } from "../../services/persona/persona-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { keepServerInTime, startServer } from "../../services/testing";
import { button, pass, press, pull, tap } from "../../ui/testing";
import { saveInterview } from "../voice/save-interview";
import { YouScreen } from "./YouScreen";

const PERSONA = "/api/v1/persona/me";
const ONBOARD = "/api/v1/persona/me/onboard";

// The listeners are made inside the factory because jest lifts the mock above the imports, where
// variables of this module aren't ready yet.
jest.mock("../../platform/app-life/app-state", () => {
  const returns = jest.requireActual("../../platform/store").createListeners();
  return { returns, onAppActive: returns.subscribe };
});
/**
 * This is the very object that the screen's code subscribes to, so telling it plays a return to
 * the app.
 */
const { returns } = jest.requireMock<{ returns: ReturnType<typeof createListeners<boolean>> }>(
  "../../platform/app-life/app-state",
);

/**
 * The "mock" at the start of the name is what lets jest's factory below use a variable from
 * outside it.
 */
const mockInterview = { starts: 0, onFinished: () => {}, onTypeInstead: () => {} };
jest.mock("../voice/VoiceIntake", () => {
  const { useEffect } = jest.requireActual("react");
  return {
    VoiceIntake(props: object) {
      // Copies the props of the latest drawing out, so that a test can end the interview by the
      // screen's own onFinished.
      Object.assign(mockInterview, props);
      // With the empty list the effect runs once per mount and not per drawing, so a second start
      // means that the interview was torn down and begun anew.
      useEffect(() => {
        mockInterview.starts += 1;
      }, []);
      return null;
    },
  };
});

// Remembered answers and the counter live outside the single test and would leak into the next
// one. The callbacks needn't be reset, as the next drawing of the interview replaces them.
afterEach(() => {
  forgetAnswers();
  mockInterview.starts = 0;
});

/**
 * Options are spread last, so they win over the session and the callbacks. Nothing is drawn yet,
 * which gives a test time to prepare the server.
 */
function open(options: object = {}, texts: Record<string, string> = {}) {
  const phone = fakeKeyboardSide(texts);
  const server = startServer();
  const callbacks = {
    onBack: jest.fn(),
    onOpenSettings: jest.fn(),
    onWriterSuggestionsSaved: jest.fn(),
  };
  // Draws without waiting, for a test that looks at the very first drawing.
  const draw = () => render(<YouScreen {...server.session} {...callbacks} {...options} />);
  const start = async () => {
    draw();
    await pass();
  };
  return { ...phone, ...server, ...callbacks, draw, start };
}

const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;
/**
 * A row and the field inside it can bear the same label, so the one that takes text is picked out.
 */
const field = (label: string) =>
  screen.getAllByLabelText(label).find(({ props }) => props.onChangeText !== undefined);
/**
 * Throws with the label in the message, so a missing field is told plainly.
 */
function edit(label: string, text: string) {
  const found = field(label);
  if (!found) throw new Error(`No field "${label}"`);
  fireEvent.changeText(found, text);
}

test("the user's own page shows who they are, and leads to the wallet and back", async () => {
  const { controls, start } = open();
  // Set before start, so that the first load already brings it.
  controls.setCredits("asha@kiru.example", 2.5);
  await start();
  expect(isShown("Asha Menon")).toBe(true);
  expect(isShown("on-device")).toBe(false);
  await press("Wallet. Volt 20, pulse 50, credit 2.5");
  expect(screen.getByLabelText("2.5 credit")).toBeOnTheScreen();
  await press("Back");
  expect(isShown("@asha_draws")).toBe(true);
});

test("without the persona the page is empty, and a failed refresh takes nothing away", async () => {
  const { controls, start } = open();
  // Counts for one request only, so the pull below gets the real persona.
  controls.answerNext({ path: PERSONA, status: 503, body: { detail: "Resting" } });
  await start();
  expect(button("Wallet. Volt —, pulse —, credit —")).toBeOnTheScreen();
  expect(isShown("Asha Menon")).toBe(false);
  expect(isShown("Set @username")).toBe(false);

  await pull();
  expect(isShown("Asha Menon")).toBe(true);
  expect(button("Edit username, @asha_draws")).toBeOnTheScreen();
  // Now both the persona and the account fail, and the name from the last good load has to stay.
  controls.answerNext({ path: PERSONA, status: 503 });
  controls.answerNext({ path: "/api/v1/me", status: 503 });
  await pull();
  expect(isShown("Asha Menon")).toBe(true);
});

test("two quick picks both reach the keyboard, though the first is saved slowly", async () => {
  const { controls, stored, start, onWriterSuggestionsSaved } = open();
  await start();
  await press(/^Rewrite/);
  // Holds the first save for 900 ms, so that the second pick is made while it is still under way.
  // The 1000 ms below outlast it.
  controls.answerNext({ path: PERSONA, method: "PATCH", delayMs: 900 });
  await press("Rewrite Dry");
  await press("Rewrite Casual");
  expect(button("Rewrite Dry")).toBeSelected();
  await pass(1000);
  // The three that were picked from the start come first, then the new ones in the order of the
  // presses.
  const picks = '["warm","humor","tighter","dry","casual"]';
  expect(stored.get("rewrite_styles")).toBe(picks);
  expect(onWriterSuggestionsSaved).toHaveBeenCalledWith({ rewrite_styles: picks });
});

test("a pick that the server can't take stays, and is sent again only when there is a reason", async () => {
  const { controls, start } = open();
  await start();
  await press(/^Rewrite/);
  // Twenty refusals are lined up so that a repeated try would be refused as well, and would show
  // in the count of PATCH requests. Just one may be there after a second.
  controls.answerNext({ path: PERSONA, method: "PATCH", status: 500, times: 20 });
  await press("Rewrite Dry");
  await pass(1000);
  expect(button("Rewrite Dry")).toBeSelected();
  expect(controls.requests().filter(({ method }) => method === "PATCH")).toHaveLength(1);
});

test("two picks that come before the next drawing both count", async () => {
  const { stored, start } = open();
  await start();
  await press(/^Rewrite/);
  // Both buttons are looked up before either is tapped, so both carry handlers from the same
  // drawing. A handler that started from its drawn list would lose the first pick.
  const picks = ["Rewrite Dry", "Rewrite Casual"].map(button);
  act(() => {
    for (const [place, pick] of picks.entries()) tap(pick, 100 + place * 100);
  });
  await pass();
  expect(stored.get("rewrite_styles")).toBe('["warm","humor","tighter","dry","casual"]');
});

test("picks in a row stay, though the server tells for seconds what was before them", async () => {
  const { controls, session, stored, start } = open();
  keepServerInTime(controls);
  // The lag of 3000 ms is longer than the 1000 ms between the picks, so the second one is made
  // while the server still tells the old list.
  controls.behave({ lagMs: 3000 });
  await start();
  await press(/^Rewrite/);
  const picks = ["warm", "humor", "tighter", "dry", "casual"];
  await press("Rewrite Dry");
  await pass(1000);
  expect(button("Rewrite Dry")).toBeSelected();
  await press("Rewrite Casual");
  await pass(10_000);
  expect(stored.get("rewrite_styles")).toBe(JSON.stringify(picks));
  // Begun first and awaited only after pass has let time go by for the answer.
  const persona = fetchSelfPersona(session);
  await pass();
  expect((await persona).rewrite_styles).toEqual(picks);
});

test("what was picked last shows from the first drawing on", async () => {
  const { draw, start } = open();
  await start();
  await press(/^Humanize/);
  await press("Humanize Messy");
  // The second drawing is checked at once, with no time for a load, so the picks must come from
  // what is already on the phone.
  screen.unmount();
  draw();
  expect(button("Humanize. Natural, Shorter, Warmer, Messy")).toBeOnTheScreen();
  // Lets the loads that the second drawing began come to an end within this test.
  await pass();
});

test("a pick that can't be stored goes back, and the last one can't be removed", async () => {
  const { module, start } = open();
  await start();
  await press(/^Humanize/);
  // Fails one write only, so the removals further down are stored as usual.
  module.setItem.mockRejectedValueOnce(new Error("full"));
  await press("Humanize Messy");
  expect(button("Humanize Messy")).not.toBeSelected();

  // These three are taken away in turn. The first two go; "Warmer" is then the only one left and
  // has to stay.
  for (const pick of ["Natural", "Shorter", "Warmer"]) await press(`Humanize ${pick}`);
  expect(button("Humanize Warmer")).toBeSelected();
  expect(briefNews.get()?.words).toBe("One has to stay");
});

test("who picks more languages than a key has room for is told", async () => {
  const { start } = open();
  await start();
  await press(/^Translate/);
  // Four languages are picked at the start, so these four fill the key to 8 without a word about
  // room. Bengali would be the ninth and is refused.
  for (const pick of ["French", "German", "Spanish", "Telugu"]) await press(`Translate ${pick}`);
  expect(briefNews.get()?.words).not.toMatch(/fit/);
  await press("Translate Bengali");
  expect(button("Translate Bengali")).not.toBeSelected();
  expect(briefNews.get()?.words).toBe("Only 8 fit on the key");
});

test("a late answer doesn't bring a removed pick back", async () => {
  const { controls, stored, start } = open();
  await start();
  await press(/^Translate/);
  const old = { translate_languages: ["english", "hindi", "portuguese", "tamil"] };
  // The answer still holds Hindi and comes 500 ms late. Hindi is removed in the meantime, and the
  // 600 ms below let the old list arrive after that.
  controls.answerNext({ path: PERSONA, method: "GET", body: old, delayMs: 500 });
  await pull();
  await press("Translate Hindi");
  await pass(600);
  expect(button("Translate Hindi")).not.toBeSelected();
  expect(stored.get("translate_languages")).toBe('["english","portuguese","tamil"]');
});

test("what was picked on the keyboard shows on the return to the app", async () => {
  const { stored, start } = open();
  await start();
  // Written straight into the store, as the keyboard would do it. The screen hears of it only by
  // the return told below.
  stored.set("humanize_styles", '["spoken"]').set("writer_inference", "on_device");
  act(() => returns.tell(true));
  await pass();
  expect(button("Humanize. Spoken")).toBeOnTheScreen();
  expect(isShown("on-device")).toBe(true);
});

test("what is picked on the keyboard over the open page stays with the next pick in the app", async () => {
  const { stored, session, start } = open();
  await start();
  await press(/^Translate/);
  // A missing value becomes an empty text, on which JSON.parse throws, so the test can't go on
  // with nothing.
  const shown: string[] = JSON.parse(stored.get("translate_languages") ?? "");
  expect(shown).not.toContain("french");
  // No return is told here, so the page still draws the list without French. The next pick has to
  // start from the stored list, or French would be lost.
  stored.set("translate_languages", JSON.stringify([...shown, "french"]));
  await press("Translate Hindi");
  await pass();
  const picked = [...shown.filter((id) => id !== "hindi"), "french"];
  expect(JSON.parse(stored.get("translate_languages") ?? "")).toEqual(picked);
  expect((await fetchSelfPersona(session)).translate_languages).toEqual(picked);
  expect(button("Translate French")).toBeSelected();
});

test("a change of the tone is saved with all other answers", async () => {
  const { session, start } = open({ initialMode: "form" });
  await start();
  await press(/^How warm do you sound/);
  await press("Dry. Flat, few extra words.");
  await press("Save how you sound");
  expect(isShown("Saved. Suggest will sound like this.")).toBe(true);
  // Only the warmth was changed. The other two answers show that the whole set is sent along.
  expect((await fetchSelfPersona(session)).wizard_answers).toMatchObject({
    warmth: "dry",
    slang: "some",
    additional: expect.stringContaining("Mornings"),
  });
});

test("a save keeps the answers to questions that the page didn't ask", async () => {
  const { controls, session, start } = open({ initialMode: "form" });
  const { wizard_answers } = await fetchSelfPersona(session);
  // "pets" stands for an answer to which the page has no question, so only a save that carries
  // unknown answers along keeps it.
  const answers = { ...wizard_answers, pets: "Two cats" };
  await onboardSelfPersona(session, answers);
  controls.answerNext({ path: "/api/v1/persona/wizard/self", status: 503 });
  await start();
  await press(/^How warm do you sound/);
  await press("Dry. Flat, few extra words.");
  await press("Save how you sound");
  expect((await fetchSelfPersona(session)).wizard_answers).toEqual({ ...answers, warmth: "dry" });
});

test.each([
  ["refuses to tell", { status: 403 }],
  ["doesn't know the persona yet", { status: 404 }],
  ["tells nothing", { body: {} }],
  ["leaves the answers out", { body: { voice: "Short and warm" } }],
])("a save keeps all other answers where the server %s", async (_, short) => {
  const { controls, session, start } = open({ initialMode: "form" });
  const { wizard_answers } = await fetchSelfPersona(session);
  const answers = { ...wizard_answers, pets: "Two cats" };
  await onboardSelfPersona(session, answers);
  await start();
  await press(/^How warm do you sound/);
  await press("Dry. Flat, few extra words.");
  // Lined up after the page has loaded, so the poor answer meets a later GET and not the first
  // one. The answers that the server holds must survive it.
  controls.answerNext({ path: PERSONA, method: "GET", ...short });
  await press("Save how you sound");
  expect((await fetchSelfPersona(session)).wizard_answers).toEqual({ ...answers, warmth: "dry" });
});

test("an answer that was left without saving is gone, and a new interview ends one too", async () => {
  const { session, start } = open();
  await start();
  // Reads the label of the folded row, which ends in the summary of the chosen answer.
  const chosen = () => button(/^How long are your messages/).props.accessibilityLabel;
  // The last press closes the row again, so only its summary is left to be read.
  const choose = async () => {
    await press("Edit tone matrix");
    await press(/^How long are your messages/);
    await press(/^One-liners/);
    await press(/^How long are your messages/);
  };
  await choose();
  expect(chosen()).toMatch(/One-liners$/);
  await press("Back");
  await press("Edit tone matrix");
  expect(chosen()).not.toMatch(/One-liners$/);
  await press("Back");

  await choose();
  await press("Talk again");
  const heard = "[You] I write long messages, with full thoughts when it matters to me, always";
  // Puts the interview's outcome on the server first; onFinished then tells the screen that it is
  // over.
  await act(() => saveInterview(session, heard, ""));
  await act(async () => mockInterview.onFinished());
  await pass();
  await press("Edit tone matrix");
  expect(chosen()).not.toMatch(/One-liners$/);
});

test("the user's own page tells how they sound by what is saved alone", async () => {
  const { controls, session, start } = open();
  // The voice is emptied while the answers stay, and the same body is given up to nine times, so
  // later loads can't change the line. It must go on beginning with "warm" although "Dry" was
  // chosen and not saved.
  const body = { ...(await fetchSelfPersona(session)), voice: "" };
  controls.answerNext({ path: PERSONA, method: "GET", status: 200, body, times: 9 });
  await start();
  expect(isShown(/^“warm, /)).toBe(true);
  await press("Edit tone matrix");
  await press(/^How warm do you sound/);
  await press("Dry. Flat, few extra words.");
  // That leaves the interview, and not the questions: what was answered there waits.
  await press("Talk again");
  await press("Back");
  expect(isShown(/^“warm, /)).toBe(true);
});

test("without the persona there is nothing to answer over, until it has come", async () => {
  const { controls, start } = open({ initialMode: "form" });
  // Fails once, and its detail is shown as the error. "Try again" then gets the real persona.
  controls.answerNext({ path: PERSONA, status: 503, body: { detail: "Resting" } });
  await start();
  expect(isShown("Resting")).toBe(true);
  expect(screen.queryByRole("button", { name: "Save how you sound" })).toBeNull();
  await press("Try again");
  expect(isShown("Resting")).toBe(false);
  expect(button("What should we call you?. Asha")).toBeOnTheScreen();
});

test("a pull takes no page away, though a request had failed before", async () => {
  const { controls, start } = open();
  controls.answerNext({ path: "/api/v1/battlezone/purse/", status: 503 });
  await start();
  // The page is checked while this slow answer is still under way, and the balances only after its
  // 900 ms.
  controls.answerNext({ path: "/api/v1/battlezone/purse/", delayMs: 900 });
  await pull();
  expect(isShown("Asha Menon")).toBe(true);
  await pass(900);
  expect(button(/^Wallet. Volt 20/)).toBeOnTheScreen();
});

test("after an interview whose persona didn't load, a save keeps what it has told", async () => {
  const { controls, session, start } = open({ initialMode: "form" });
  await start();
  const { wizard_answers: answers } = await fetchSelfPersona(session);
  await press("Talk again");
  // The server now holds "dry" from the interview, while the load after it fails, so the page
  // can't have learned of it.
  await onboardSelfPersona(session, { ...answers, warmth: "dry" });
  controls.answerNext({ path: PERSONA, status: 503, body: { detail: "Resting" } });
  await act(async () => mockInterview.onFinished());
  await pass();
  const isAsk = ({ method, path }: { method: string; path: string }) =>
    method === "GET" && path === PERSONA;
  // Makes sure that the refusal really met the last GET; otherwise the test would prove nothing.
  expect(controls.requests().filter(isAsk).at(-1)).toMatchObject({ status: 503 });

  await press(/^Slang and emoji/);
  await press("None. No slang, no emoji.");
  await press("Save how you sound");
  expect(isShown(/^Saved/)).toBe(true);
  expect((await fetchSelfPersona(session)).wizard_answers).toMatchObject({
    warmth: "dry",
    slang: "none",
  });
});

test("a skipped question is opened, and nothing is sent", async () => {
  const { controls, start } = open({ initialMode: "form" });
  await start();
  await press(/^What should we call you/);
  // A single space counts as no answer, yet it has to stay in the field as it was typed.
  edit("What should we call you?", " ");
  // Closes the row, so the field can be found below only if the save has opened it again.
  await press("What should we call you?");
  await press("Save how you sound");
  expect(isShown("Hit the ones you skipped, then save.")).toBe(true);
  expect(field("What should we call you?")).toHaveDisplayValue(" ");
  expect(controls.requests().some(({ path }) => path === ONBOARD)).toBe(false);
});

test("what is typed during a save stays, and isn't called saved", async () => {
  const { controls, start } = open({ initialMode: "form" });
  await start();
  await press(/^What should we call you/);
  edit("What should we call you?", "Ash");
  // Holds the save of "Ash" for 500 ms, so that "Ashley" is typed in between. After 600 ms the
  // answer is in, but it covers only the older text.
  controls.answerNext({ path: ONBOARD, delayMs: 500 });
  await press("Save how you sound");
  edit("What should we call you?", "Ashley");
  await pass(600);
  expect(screen.getByDisplayValue("Ashley")).toBeOnTheScreen();
  expect(isShown(/^Saved/)).toBe(false);
});

test("the interview runs through a load, and ends on what it has made", async () => {
  const { controls, start, onBack } = open({ initialMode: "voice" });
  controls.answerNext({ path: PERSONA, delayMs: 500 });
  await start();
  await pass(600);
  // One start shows that the persona's arrival after 500 ms didn't mount the interview a second
  // time.
  expect(mockInterview.starts).toBe(1);
  await act(async () => mockInterview.onFinished());
  await pass();
  expect(isShown("How you sound")).toBe(true);
  // The screen was opened on the interview, so Back leaves it and doesn't lead to the user's own
  // page.
  await press("Back");
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("the account comes first where it was asked for, and its change shows at once", async () => {
  const { start } = open({ startAccount: true });
  await start();
  edit("Display name", "Asha the First");
  await pass(400);
  await press("Save profile");
  expect(isShown("Asha the First")).toBe(true);
});

test("an account that is saved late leaves the user where they have gone", async () => {
  const { controls, start } = open({ startAccount: true });
  await start();
  edit("Display name", "Asha the First");
  await pass(400);
  // The save takes 500 ms, in which the user goes on to the tone page. Its late end must not move
  // them from there.
  controls.answerNext({ path: "/api/v1/me", method: "PATCH", delayMs: 500 });
  await press("Save profile");
  await press("Back");
  await press("Edit tone matrix");
  await pass(600);
  expect(isShown("How you sound")).toBe(true);
  expect(isShown("Voice")).toBe(true);
  await press("Back");
  expect(isShown("Asha the First")).toBe(true);
});

test("an answer that was asked for before the account was saved doesn't undo it", async () => {
  const { controls, session, start } = open();
  await start();
  // Fetched before the change and handed out again 900 ms late, so that an old name arrives after
  // the new one was saved.
  const body = await fetchMe(session);
  controls.answerNext({ path: "/api/v1/me", method: "GET", status: 200, body, delayMs: 900 });
  await press("Edit username and profile");
  edit("Display name", "Asha the First");
  await pass(400);
  await press("Save profile");
  await pass(900);
  expect(isShown("Asha the First")).toBe(true);
});

test("a name that was changed in the account is not undone by a later save of the tone", async () => {
  const { session, start } = open();
  await start();
  await press("Edit tone matrix");
  await press(/^What should we call you/);
  edit("What should we call you?", "Ash");
  // This first save leaves "Ash" as the name in the tone. The account then changes it, and the
  // second save must not send "Ash" again.
  await press("Save how you sound");
  await press("Back");

  await press("Edit username and profile");
  edit("Display name", "Asha the First");
  await pass(400);
  await press("Save profile");
  await press("Edit tone matrix");
  await press("Save how you sound");
  expect((await fetchSelfPersona(session)).wizard_answers?.name).toBe("Asha the First");
});

test("an interview that ends after it was left still shows on the user's page", async () => {
  const { session, start } = open();
  await start();
  expect(isShown(/^“.*makes plans”$/)).toBe(true);
  // Saved without onFinished, as if the interview had ended after the user left it. The page has
  // to take up the new persona by itself, so the old line goes.
  await act(() => saveInterview(session, "[You] yaar just call me Ash, haan", ""));
  await pass();
  expect(isShown(/^“.*makes plans”$/)).toBe(false);
});
