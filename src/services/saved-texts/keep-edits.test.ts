/*
 * Plays the end and new start of the app: edits are written to the phone's store, the shared
 * `edits` are emptied, and keepEdits brings back what belongs to the session. The first test
 * follows a failed save until it succeeds, the second makes sure that another account gets
 * nothing.
 */
import { act, renderHook } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { pass } from "../../ui/testing";
import { OWN_KEYS } from "../shared-store/own-keys";
import { writeText } from "../shared-store/texts";
import { keepEdits, writeEdits } from "./keep-edits";
import { edits, editsAt, type ServerTexts } from "./saved-texts";
import { useSavedTexts } from "./use-saved-texts";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const [session, other] = ["asha", "leo"].map((deviceKey) => ({
  apiBaseUrl: "https://kiru.example",
  deviceKey,
}));

test("a name whose save the phone has cut off says so on its page, and saves by a press", async () => {
  fakeKeyboardSide();
  const saved = { name: "Soup" };
  const server: ServerTexts<"name"> = {
    read: async () => ({ ...saved }),
    write: async (changed) => ({ ...Object.assign(saved, changed) }),
  };
  const texts = editsAt<"name">([session.deviceKey, "room", "1"]);
  texts.type("name", "Soup", "Soups");
  // The rejection is swallowed because the test is about the edit it leaves behind, given to Save
  // but never confirmed.
  const lost = { ...server, read: () => Promise.reject(new TypeError("Network request failed")) };
  await texts.save(lost).catch(() => {});
  // This has to come before `edits` is emptied, since writeEdits collects its text from there.
  await writeText(OWN_KEYS.editedTexts, writeEdits(session));
  // A new start of the app remembers nothing.
  edits.set({});

  const goOn = jest.fn();
  const stop = keepEdits(session, goOn);
  await pass();
  // The device key is taken off the front, so the listener hears only the key within the account.
  expect(goOn.mock.calls).toEqual([[["room", "1"]]]);
  const { result } = renderHook(() =>
    useSavedTexts({ ...server, key: [session.deviceKey, "room", "1"], saved: { name: "Soup" } }),
  );
  expect(result.current.texts).toEqual({ name: "Soups" });
  // The stored failure isn't read back. readEdit gives an edit that was pressed to save a fresh
  // error, for which the page shows the fallback text passed here.
  expect(result.current.error("Could not rename")).toBe("Could not rename");
  await act(() => result.current.save());
  expect(saved).toEqual({ name: "Soups" });
  stop();
});

test("what somebody has left in a full store is for nobody else", async () => {
  fakeKeyboardSide();
  editsAt<"name">([session.deviceKey, "account"]).type("name", "Asha", "Asha R");
  await writeText(OWN_KEYS.editedTexts, writeEdits(session));
  edits.set({});
  // The stored entry carries the mark of the first session, so it is skipped for this one.
  const stop = keepEdits(other, () => {});
  await pass();
  expect(edits.get()).toEqual({});
  stop();
});
