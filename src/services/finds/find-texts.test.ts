import { waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { leaveKey } from "../account/left-keys";
import { tellAccount } from "../http/account-keys";
import { endSession } from "../http/ended-sessions";
import { startServer } from "../testing";
import { findEdits, keepTexts, saveTexts } from "./find-texts";
import { createFind, getFind } from "./finds-client";

test("a note goes on once its user is back, whom the server had put out", async () => {
  fakeKeyboardSide();
  const { session, signIn, controls } = startServer("leo@kiru.example");
  tellAccount(session, "leo");
  const { id } = await createFind(session, { text: "Soup" });
  controls.answerNext({ path: `/api/v1/finds/${id}`, method: "PATCH", status: 401 });
  findEdits(session, id).type("note", "", "For Sunday");
  await saveTexts(session, id).catch(() => {});
  endSession(session, true);

  const back = signIn("leo@kiru.example");
  const stop = keepTexts(back);
  tellAccount(back, "leo");
  await waitFor(async () => expect((await getFind(back, id)).note).toBe("For Sunday"));
  stop();
});

test("a note that a busy server has missed still reaches it from who signs out at once", async () => {
  jest.useFakeTimers();
  fakeKeyboardSide();
  const { session, signIn, controls } = startServer("leo@kiru.example");
  const { id } = await createFind(session, { text: "Soup" });
  controls.answerNext({ path: `/api/v1/finds/${id}`, method: "PATCH", status: 503 });
  findEdits(session, id).type("note", "", "For Sunday");
  await saveTexts(session, id).catch(() => {});
  endSession(session);
  const left = leaveKey(session);
  await jest.advanceTimersByTimeAsync(30_000);
  await left;
  expect((await getFind(signIn("leo@kiru.example"), id)).note).toBe("For Sunday");
  jest.useRealTimers();
});
