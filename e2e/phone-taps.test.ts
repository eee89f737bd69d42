import { createServer } from "../server/app";
import { startLivePhone, until } from "./phone/live-video";

test("the double tap that closes a fight's guide does nothing to the fight below", async () => {
  const server = createServer();
  const { arrangeBattle, requests } = server.controls;
  const id = arrangeBattle("asha@kiru.example", { startsIn: 50, lasts: 600 });
  const link = `kiru://zone/fights/${id}`;
  const { shows, press, placeOf, tap, back } = startLivePhone("asha@kiru.example", {
    server,
    link,
  });
  const hasRejected = () => requests().some(({ path }) => path.endsWith("/reject/"));

  // What has just come rests.
  await until(() => shows("Continue") && placeOf("Continue") !== undefined);
  const place = placeOf("Continue") ?? { x: 0, y: 0 };
  tap(place);
  await until(() => !shows("Continue") && shows("Reject this fight"));
  tap(place);
  // These lie elsewhere, and are meant.
  press("Turn your mic off");
  await until(() => shows("Turn your mic on"));
  press("Open chat");
  await until(() => shows("Battle message"));
  back();
  await until(() => !shows("Battle message"));
  expect(hasRejected()).toBe(false);

  press("Reject this fight");
  await until(hasRejected);
});
