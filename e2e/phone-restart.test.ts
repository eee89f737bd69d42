import { AT_HOME, startPhone } from "./phone/phone";

beforeEach(() => jest.useFakeTimers());
const pass = (ms = 5000) => jest.advanceTimersByTimeAsync(ms);

/** A phone on which somebody has come home, and is asked whether the app may show notices. */
async function comeHome() {
  const phone = startPhone(AT_HOME);
  await pass(60_000);
  const { questions } = phone;
  expect(questions.shown.splice(0)).toEqual(["POST_NOTIFICATIONS"]);
  return {
    ...phone,
    /** Answers what is open, and tells what is asked next. */
    async answer(isYes: boolean) {
      questions.answer(isYes);
      await pass();
      return questions.shown.splice(0);
    },
    /** Opens the app again, and tells what is asked by then. */
    async reopen(...notice: Parameters<typeof phone.reopen>) {
      phone.reopen(...notice);
      await pass(60_000);
      return questions.shown.splice(0);
    },
  };
}

test("the camera is asked for by a press, which no question before it takes", async () => {
  const { press, questions, answer, complaints } = await comeHome();
  expect(() => press("Try Squats")).toThrow("Another app");
  expect(await answer(true)).toEqual([]);
  press("Try Squats");
  await pass();
  expect(questions.shown).toEqual(["CAMERA"]);
  expect(complaints).toEqual([]);
});

test("who wants no notices now isn't asked by Android either, nor again at each start", async () => {
  const { answer, close, reopen } = await comeHome();
  expect(await answer(false)).toEqual([]);
  close();
  expect(await reopen()).toEqual(["Room notices"]);
  expect(await answer(false)).toEqual([]);
  close();
  expect(await reopen()).toEqual([]);
});

test("a notice opens what it is about when the script outlived the app, also under an open question", async () => {
  const { close, reopen, answer, texts, complaints } = await comeHome();
  close();
  const notice = { messageId: "1", data: { open: "friends", tab: "requests" } };
  expect(await reopen(notice)).toEqual(["POST_NOTIFICATIONS"]);
  expect(await answer(true)).toEqual([]);
  expect(texts()).toContain("asks waiting");

  close();
  await reopen(notice);
  expect(texts()).toContain("Tell the AI how you text.");
  expect(complaints).toEqual([]);
});
