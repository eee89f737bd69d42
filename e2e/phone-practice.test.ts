import { startLivePhone, until } from "./phone-live-video";

test("who practises a lift sees themselves, is counted, and leaves nothing open", async () => {
  const phone = startLivePhone("asha@kiru.example");
  await until(() => phone.shows("Try Squats"));
  phone.film("Squats");
  phone.press("Try Squats");
  await until(() => phone.pictures() === 1);
  phone.press("Don't show again");
  await until(() => phone.shows(/^[2-9] squats/));
  expect(phone.spoken.slice(0, 3)).toEqual(["Ready.", "1", "2"]);
  phone.press("Leave practice");
  await until(() => phone.open().length === 0);
  expect(phone.complaints).toEqual([]);
  expect(phone.hasEnded()).toBe(false);
});
