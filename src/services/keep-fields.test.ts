import { act, renderHook } from "@testing-library/react-native";
import { AppState } from "react-native";
import { fakeKeyboardSide } from "../platform/testing";
import { pass } from "../ui/testing";
import { draftAt, forgetDrafts } from "./drafts";
import { keepFields, writeFields } from "./keep-fields";
import { edits, editsAt, type ServerTexts } from "./saved-texts/saved-texts";
import { useSavedTexts } from "./saved-texts/use-saved-texts";
import { OWN_KEYS } from "./shared-store/own-keys";
import { ownTexts } from "./shared-store/testing";
import { writeText } from "./shared-store/texts";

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
  const lost = { ...server, read: () => Promise.reject(new TypeError("Network request failed")) };
  await texts.save(lost).catch(() => {});
  await writeText(OWN_KEYS.editedTexts, writeFields(session));
  // A new start of the app remembers nothing.
  edits.set({});

  const goOn = jest.fn();
  const stop = keepFields(session, goOn);
  await pass();
  expect(goOn.mock.calls).toEqual([[["room", "1"]]]);
  const { result } = renderHook(() =>
    useSavedTexts({ ...server, key: [session.deviceKey, "room", "1"], saved: { name: "Soup" } }),
  );
  expect(result.current.texts).toEqual({ name: "Soups" });
  expect(result.current.error("Could not rename")).toBe("Could not rename");
  await act(() => result.current.save());
  expect(saved).toEqual({ name: "Soups" });
  stop();
});

test.each([
  ["active", false],
  // Whoever is quick has left it again.
  ["background", true],
])(
  "a message is back after a start unless it was sent since, and in an app that is %s it still waits: %p",
  async (currentState, waits) => {
    Object.assign(AppState, { currentState });
    const { stored } = fakeKeyboardSide();
    const [begun, sent] = ["r1", "r2"].map((id) => draftAt(session.deviceKey, "room", id));
    begun?.type("Bring the");
    sent?.type("Who has a tent?");
    await writeText(OWN_KEYS.editedTexts, writeFields(session));
    forgetDrafts();
    sent?.type("");

    const stop = keepFields(session, () => {});
    await pass();
    expect([begun?.get(), sent?.get()]).toEqual(["Bring the", ""]);
    expect(ownTexts(stored).app_edited_texts?.includes("Bring the")).toBe(waits);
    stop();
  },
);

test("what somebody has left in a full store is for nobody else", async () => {
  fakeKeyboardSide();
  editsAt<"name">([session.deviceKey, "account"]).type("name", "Asha", "Asha R");
  await writeText(OWN_KEYS.editedTexts, writeFields(session));
  edits.set({});
  const stop = keepFields(other, () => {});
  await pass();
  expect(edits.get()).toEqual({});
  stop();
});
