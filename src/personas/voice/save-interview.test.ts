import { fakeKeyboardSide } from "../../platform/testing";
import { endSession } from "../../services/http/ended-sessions";
import { settleChoices } from "../../services/shared-store/choices";
import { startServer } from "../../services/testing";
import { saveWriterSuggestions } from "../../services/writing/writer-list-sync";
import { saveInterview } from "./save-interview";

/** An interview that the server has saved, while its answer is still on its way: `finish` lets it come. */
async function startSaving() {
  const { session } = startServer();
  const { stored } = fakeKeyboardSide();
  const pick = async (...languages: string[]) => {
    await saveWriterSuggestions("translate", languages, session);
    await settleChoices(session);
  };
  await pick("english", "tamil");
  const calls = jest.mocked(globalThis.fetch);
  const reachServer = calls.getMockImplementation();
  const answered = new Promise<() => Promise<void>>((hear) => {
    calls.mockImplementationOnce(async (...call) => {
      const answer = (await reachServer?.(...call)) ?? Response.error();
      await new Promise<void>((letGo) => {
        hear(() => {
          letGo();
          return saving;
        });
      });
      return answer;
    });
  });
  const saving = saveInterview(session, "[You] yaar just call me Ash, haan", "");
  const finish = await answered;
  return { session, stored, pick, finish };
}

test("a language that was taken off while an interview is saved stays off", async () => {
  const { stored, pick, finish } = await startSaving();
  await pick("english");
  await finish();
  expect(stored.get("translate_languages")).toBe('["english"]');
});

test("an interview that is saved after the sign-out leaves nothing behind", async () => {
  const { session, stored, finish } = await startSaving();
  endSession(session);
  stored.clear();
  await finish();
  expect(stored.get("translate_languages")).toBeUndefined();
});
