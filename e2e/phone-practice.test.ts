import { createServer } from "../server/app";
import { SMALL } from "./phone/drawn";
import { faultsIn } from "./phone/faults";
import { startLivePhone, until } from "./phone/live-video";

test("who refused the camera at first practises a lift, and rests on the home screen", async () => {
  const phone = startLivePhone("asha@kiru.example", { allowed: ["POST_NOTIFICATIONS"] });
  const { questions, press, shows, pictures, open, requests } = phone;
  const asked = async (question: string, isYes: boolean) => {
    await until(() => questions.shown.at(-1) === question);
    questions.answer(isYes);
  };
  const told = (end: string) => requests.filter((url) => url.endsWith(end)).length;

  await until(() => shows("Try Squats"));
  press("Try Squats");
  await asked("CAMERA", false);
  await asked("Camera", true);
  press("Try Squats");
  await asked("Camera for the fight", true);
  await asked("CAMERA", true);

  await until(() => shows("Continue"));
  press("Continue");
  await until(() => shows(/^[1-9] squats?\./));
  expect(faultsIn(phone)).toEqual([]);
  phone.showHomeScreen(true);
  await until(() => !open().includes("camera"));
  expect(open()).not.toContain("detector");
  phone.showHomeScreen(false);
  await until(() => pictures() === 1 && shows(/^[2-9] squats\./));
  expect(phone.spoken.slice(0, 2)).toEqual(["Ready.", "1"]);

  press("Leave practice");
  await until(() => open().length === 0 && told("/leave/") === 1);
  expect(told("/squat/")).toBeGreaterThan(1);
  expect(phone.complaints).toEqual([]);
  expect(phone.hasEnded()).toBe(false);
});

test("who practises a face game loses it by a blink, and leaves by the phone's own button", async () => {
  const phone = startLivePhone("asha@kiru.example", SMALL);
  phone.film("Smiles");
  await until(() => phone.shows("Try Blink Me"));
  phone.press("Try Blink Me");
  await until(() => phone.shows("Continue"));
  phone.press("Continue");
  await until(() => phone.shows(/^0:0[1-9]/));
  expect(faultsIn(phone)).toEqual([]);
  phone.film("Blinks");
  await until(() => phone.shows("Try again"));
  expect(phone.spoken.at(-1)).toBe("You blinked.");
  expect(phone.shows(/^0:0[1-9]/)).toBe(true);
  expect(faultsIn(phone)).toEqual([]);

  phone.back();
  await until(() => phone.open().length === 0 && !phone.shows("Leave practice"));
  expect(phone.complaints).toEqual([]);
  expect(phone.hasEnded()).toBe(false);
});

test("reps count on while the live line is lost, and when it is back", async () => {
  const server = createServer();
  const phone = startLivePhone("asha@kiru.example", { server });
  phone.film("Squats");
  await until(() => phone.shows("Try Squats"));
  phone.press("Try Squats");
  await until(() => phone.shows("Continue"));
  phone.press("Continue");
  await until(() => phone.shows("1 squat. Best 31."));
  server.controls.setLiveVideoAway(true);
  await until(() => !phone.open().includes("socket"));
  await until(() => phone.shows("22 squats. Best 31."));

  server.controls.setLiveVideoAway(false);
  await until(() => phone.open().includes("socket"));
  await until(() => phone.shows("26 squats. Best 31."));
  expect(phone.hasEnded()).toBe(false);
});
