import { createServer } from "../server/app";
import { startLivePhone, until } from "./phone-live-video";

test("the double tap that closes a fight's guide does nothing to the fight below", async () => {
  const server = createServer();
  const { arrangeBattle, requests } = server.controls;
  const id = arrangeBattle("asha@kiru.example", { startsIn: 50, lasts: 600 });
  const link = `kiru://zone/fights/${id}`;
  const { shows, press, back } = startLivePhone("asha@kiru.example", { server, link });
  const hasRejected = () => requests().some(({ path }) => path.endsWith("/reject/"));
  const place = { x: 200, y: 700 };

  await until(() => shows("Continue"));
  press("Continue", place);
  await until(() => !shows("Continue") && shows("Reject this fight"));
  press("Reject this fight", place);
  // These lie elsewhere, and are meant.
  press("Turn your mic off", { x: 60, y: 780 });
  press("Open chat", { x: 300, y: 780 });
  await until(() => shows("Turn your mic on") && shows("Battle message"));
  back();
  await until(() => !shows("Battle message"));
  expect(hasRejected()).toBe(false);

  press("Reject this fight", place);
  await until(hasRejected);
});
