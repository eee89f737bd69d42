/*
 * Runs the whole form against a test server and looks at what the user sees and what is sent to
 * the onboard path. show starts the server, queues the questions and renders the form, and its
 * again renders the form anew on the same server. The tests cover the order of questions, failed
 * saves, coming back later, other sessions of the same account, and callers that save by
 * themselves.
 */
import { act, render, screen, userEvent } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { tellAccount } from "../../services/http/account-keys";
import { endSession } from "../../services/http/ended-sessions";
import { onboardSelfPersona } from "../../services/persona/persona-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { startServer } from "../../services/testing";
import { button, pass, press, tap } from "../../ui/testing";
import { PersonaAnswersForm } from "./PersonaAnswersForm";

const WIZARD = "/api/v1/persona/wizard/self";
const ONBOARD = "/api/v1/persona/me/onboard";

/**
 * The extra fields come last, so a test can replace the kind or make a question optional.
 */
const question = (id: string, more: object = {}) => ({
  id,
  kind: "text",
  prompt: `Your ${id}?`,
  required: true,
  ...more,
});
/**
 * The id doubles as the label, so the name a test presses is also the answer that is sent.
 */
const pick = (id: string, ...options: string[]) =>
  question(id, { kind: "mcq", options: options.map((option) => ({ id: option, label: option })) });

async function show(steps: object[] | null, options: object = {}) {
  const { session, signIn, controls } = startServer("leo@kiru.example");
  const phone = fakeKeyboardSide();
  // With null nothing is queued, and the server gives its own questions.
  if (steps) controls.answerNext({ path: WIZARD, body: { steps } });
  const onFinished = jest.fn();
  const again = async (options: object) => {
    // Options come after the session, so a test can pass another session in them and render the
    // form for that one.
    render(<PersonaAnswersForm {...session} onFinished={onFinished} {...options} />);
    await pass(300);
  };
  await again(options);
  // Filtered at each call, so it includes whatever has been sent up to then.
  const sent = () => controls.requests().filter(({ path }) => path === ONBOARD);
  return {
    ...phone,
    session,
    otherPhone: signIn("leo@kiru.example"),
    controls,
    onFinished,
    again,
    sent,
  };
}

/**
 * Finds the field by its prompt, which question() begins with "Your".
 */
const type = (text: string) => userEvent.type(screen.getByLabelText(/^Your/), text);

test("the answers become the persona, as typed and once, and the keyboard gets its lists", async () => {
  const { stored, onFinished, sent } = await show([
    question("name"),
    pick("language", "english", "hinglish"),
    question("additional", { kind: "textarea", required: false }),
  ]);
  await pass(300);
  await type("Leo ");
  await press("Continue");
  await press("english");
  await press("hinglish");
  expect(button("hinglish")).toBeSelected();
  expect(onFinished).not.toHaveBeenCalled();

  await press("Continue");
  await press("Confirm");
  // The space after "Leo" stays, the second language replaces the first, and the optional question
  // left open isn't sent at all.
  expect(sent().map(({ body }) => body)).toEqual([
    { answers: { name: "Leo ", language: "hinglish" } },
  ]);
  expect(onFinished).toHaveBeenCalledTimes(1);
  expect(stored.get("translate_languages")).toBe('["hinglish"]');
});

test("a required question is answered before the next one, and can be gone back to", async () => {
  await show([question("name"), question("slang")], { variant: "screen" });
  expect(screen.queryByRole("button", { name: "Back" })).toBeNull();
  await press("Continue");
  // Spaces alone don't answer a required question, but they stay in the field, which is why "
  // Leo" is found after going back.
  await type("  ");
  await press("Continue");
  expect(screen.getByRole("alert")).toHaveTextContent("Pick one to keep going.");

  await type("Leo");
  expect(screen.queryByRole("alert")).toBeNull();
  await press("Continue");
  expect(screen.getByText("2 of 2")).toBeOnTheScreen();
  await press("Back");
  expect(screen.getByLabelText(/^Your/)).toHaveDisplayValue("  Leo");
});

test("a second tap on Continue doesn't pass a question that nobody has seen", async () => {
  // Both questions are optional, so no missing answer could hold back the second tap; nothing sent
  // means that the tap itself had no effect.
  const { sent } = await show([
    question("name", { required: false }),
    question("additional", { required: false }),
  ]);
  await press("Continue");
  tap(button("Confirm"));
  await pass();
  expect(sent()).toEqual([]);
});

test("answers that can't be saved stay, and are sent again", async () => {
  const { controls, onFinished, sent } = await show([question("name")]);
  // Only the first attempt is refused; the second goes through with the same answers and no new
  // typing.
  controls.answerNext({ path: ONBOARD, status: 503, body: { detail: "Resting" } });
  await pass(300);
  await type("Leo");
  await press("Confirm");
  expect(screen.getByRole("alert")).toHaveTextContent("Resting");
  await press("Confirm");
  expect(sent().map(({ body }) => body)).toEqual(Array(2).fill({ answers: { name: "Leo" } }));
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test("whoever comes back goes on where they were, until the answers are saved", async () => {
  const { again, sent } = await show(["name", "pets"].map((id) => question(id)));
  await type("Leo");
  await press("Continue");
  // Unmounting stands for leaving the page halfway.
  screen.unmount();
  await again({});
  expect(screen.getByText("2 of 2")).toBeOnTheScreen();
  await type("Two cats");
  await press("Confirm");
  expect(sent().at(-1)).toMatchObject({ body: { answers: { name: "Leo", pets: "Two cats" } } });
  // After a successful save nothing is left to return to: the form begins at the first question
  // with an empty field.
  await again({});
  expect(screen.getByText("1 of 2")).toBeOnTheScreen();
  expect(screen.getByLabelText(/^Your/)).toHaveDisplayValue("");
});

test("whoever comes back to other questions answers what is new, and sends no old answer", async () => {
  const { controls, again, sent } = await show([question("pets"), pick("tone", "warm", "dry")]);
  await type("Two cats");
  await press("Continue");
  await press("dry");
  screen.unmount();
  // Drops the answers kept from the server, so the next form asks for its questions again and gets
  // the new steps.
  forgetAnswers();
  const steps = [question("name"), pick("tone", "warm", "crisp")];
  controls.answerNext({ path: WIZARD, body: { steps } });
  await again({});
  await type("Leo");
  await press("Continue");
  // "dry" is no longer among the options, so the tone counts as unanswered. "pets" isn't asked any
  // more and is missing from what is sent.
  await press("Confirm");
  expect(screen.getByRole("alert")).toHaveTextContent("Pick one to keep going.");
  await press("crisp");
  await press("Confirm");
  expect(sent().at(-1)?.body).toEqual({ answers: { name: "Leo", tone: "crisp" } });
});

test("who is put out and begins anew gets back what they had answered before", async () => {
  const steps = [question("name"), question("pets")];
  const { session, otherPhone: later, controls, again } = await show(steps);
  // Names the account behind the first session, so that what is typed can be found again from a
  // later session of the same account.
  tellAccount(session, "leo");
  await type("Leo");
  await press("Continue");
  await type("Two cats");
  screen.unmount();
  endSession(session, true);
  controls.answerNext({ path: WIZARD, body: { steps } });
  await again(later);
  // Typed before the new session's account is known. This newer name wins over the earlier "Leo",
  // while "pets", not touched since, returns as it was.
  await type("Leonard");
  act(() => tellAccount(later, "leo"));
  expect(screen.getByLabelText(/^Your/)).toHaveDisplayValue("Leonard");
  await press("Continue");
  expect(screen.getByLabelText(/^Your/)).toHaveDisplayValue("Two cats");
});

test("what another phone has answered beside these questions stays", async () => {
  const { otherPhone, sent } = await show([question("name")]);
  // Saved from the second session before this form sends anything. The form asks only for the
  // name, yet "Two cats" must still be in what it sends.
  await onboardSelfPersona(otherPhone, { name: "Leonard", pets: "Two cats" });
  await pass(300);
  await type("Leo");
  await press("Confirm");
  await pass();
  expect(sent().at(-1)).toMatchObject({ body: { answers: { name: "Leo", pets: "Two cats" } } });
});

test("answers in a row all stay where reads are behind", async () => {
  const steps = ["name", "pets"].map((id) => question(id));
  const { controls, again, sent } = await show(steps, { onlyIds: ["name"] });
  // Reads now lag by a minute, so the second form can't learn from the server that the name was
  // just saved, and must still send it along.
  controls.behave({ lagMs: 60_000 });
  await type("Leo");
  await press("Confirm");
  await again({ onlyIds: ["pets"] });
  await type("Two cats");
  await press("Confirm");
  expect(sent().at(-1)).toMatchObject({ body: { answers: { name: "Leo", pets: "Two cats" } } });
});

test("a caller can ask one question and save its answer otherwise", async () => {
  const onSubmit = jest.fn(async () => {
    // A bare string has no message to show, so the form falls back to its own text.
    throw "refused";
  });
  const { sent } = await show(null, { onlyIds: ["gender"], onSubmit });
  await press("Non-binary");
  expect(screen.getByText("1 of 1")).toBeOnTheScreen();
  await press("Confirm");
  expect(onSubmit).toHaveBeenCalledWith({ gender: "nonbinary" });
  expect(screen.getByRole("alert")).toHaveTextContent("Could not save. Try again.");
  expect(sent()).toEqual([]);
});

test.each([
  ["no questions", []],
  ["only a question without anything to pick", [pick("gender")]],
])("with %s there is nothing to ask", async (_, steps) => {
  const { onFinished } = await show(steps);
  expect(onFinished).toHaveBeenCalledTimes(1);
});
