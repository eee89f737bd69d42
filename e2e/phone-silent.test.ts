import { createServer } from "../server/app";
import { startLivePhone, until } from "./phone/live-video";
import { startOnlinePhone } from "./phone/network";

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 24, 10) }));
const pass = (ms = 1000) => jest.advanceTimersByTimeAsync(ms);

const never = () => new Promise(() => {});

test("a phone that only keeps the store, and answers nothing else, takes its user home and to an answer", async () => {
  const { press, type, texts, questions, complaints } = startOnlinePhone("asha@kiru.example", {
    host: {
      SharedStorage: {
        isChatCaptureEnabled: never,
        isCustomImeEnabled: never,
        isCustomImeSelected: never,
        prepareGrantReturn: never,
        refreshSuggestPlace: never,
      },
    },
  });
  await pass(5000);
  press("Assistant");
  await pass();
  type("Message the assistant", "Restaurants near me");
  await pass();
  press("Send");
  await pass();
  expect(questions.shown).toContain("ACCESS_COARSE_LOCATION");
  questions.answer(true);
  await pass(8000);
  expect(texts()).toContain("Near which place?");
  expect(complaints).toEqual([]);
});

test("a phone that never says that its sound is ready films a fight all the same", async () => {
  const server = createServer();
  const id = server.controls.arrangeBattle("asha@kiru.example", { startsIn: 20, lasts: 20 });
  const { press, shows, pictures } = startLivePhone("asha@kiru.example", {
    server,
    link: `kiru://zone/fights/${id}`,
    host: { LivekitReactNativeModule: { startAudioSession: never, stopAudioSession: never } },
  });
  await until(() => shows("Continue"));
  press("Continue");
  await until(() => pictures() === 2);
});
