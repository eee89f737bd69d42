import { createServer } from "../server/app";
import { createHostStore } from "../src/platform/keyboard-side/testing";
import { startOnlinePhone } from "./phone/network";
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

test("who wants no notices now isn't asked by Android either, nor again for a week", async () => {
  const { answer, close, reopen } = await comeHome();
  expect(await answer(false)).toEqual([]);
  close();
  expect(await reopen()).toEqual([]);
  close();
  jest.setSystemTime(Date.now() + 7 * 24 * 60 * 60 * 1000);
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

/** A phone with little memory: it ends the app as soon as that is behind others. Its store stays. */
function startSmallPhone(email: string) {
  const server = createServer();
  const store = createHostStore({ ...AT_HOME, auth_device_key: server.controls.signIn(email) });
  return {
    signIn: (other: string) => store.stored.set("auth_device_key", server.controls.signIn(other)),
    /** Opens a room, and tells what its field reads before anything is done there. */
    async visit(act: (phone: ReturnType<typeof startOnlinePhone>) => void = () => {}) {
      const phone = startOnlinePhone(email, {
        server,
        host: { SharedStorage: store },
        link: "kiru://room/travel-weekends",
      });
      await pass(8000);
      const { text } = phone.screen.stateOf(phone.viewNamed("Message"));
      act(phone);
      await pass();
      phone.showHomeScreen(true);
      await pass(1);
      return text;
    },
  };
}

test("half a message is back when Android has ended the app, until it is sent, and for nobody else", async () => {
  const { visit, signIn } = startSmallPhone("asha@kiru.example");
  await visit(({ type }) => type("Message", "I'll bring two stools and"));
  expect(await visit()).toBe("I'll bring two stools and");
  expect(await visit(({ press }) => press("Send message"))).toBe("I'll bring two stools and");
  expect(await visit(({ type }) => type("Message", "Who has a tent?"))).toBe("");
  signIn("zoya@kiru.example");
  expect(await visit()).toBe("");
});
