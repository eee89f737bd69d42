import { createServer } from "../server/app";
import { startLivePhone, until } from "./phone/live-video";
import { startOnlinePhone } from "./phone/network";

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

test("who presses once more where something has failed asks for the same, and not for what lies beside it", async () => {
  const server = createServer();
  const { answerNext, requests } = server.controls;
  const removeKabir = { method: "DELETE", path: "/api/v1/friends/kabir" };
  answerNext({ ...removeKabir, status: 403, body: { detail: "Not just now" } });
  const { placeOf, tap, texts } = startOnlinePhone("asha@kiru.example", {
    server,
    link: "kiru://friends",
  });
  await jest.advanceTimersByTimeAsync(6000);

  const place = placeOf("Remove Kabir Sethi") ?? { x: 0, y: 0 };
  tap(place);
  await jest.advanceTimersByTimeAsync(700);
  expect(texts()).toContain("Not just now");
  tap(place);
  await jest.advanceTimersByTimeAsync(1000);
  expect(requests().filter(({ method }) => method === "DELETE")).toMatchObject([
    removeKabir,
    removeKabir,
  ]);
});

test("what fails in a full sheet leaves its rows where they are", async () => {
  const server = createServer();
  server.controls.behave({ refuses: [{ path: "/api/v1/*", method: "POST", status: 500 }] });
  const { press, placeOf, texts } = startOnlinePhone("asha@kiru.example", {
    server,
    lab: "find",
    height: 640,
  });
  await jest.advanceTimersByTimeAsync(6000);
  press("Publish to a room");
  await jest.advanceTimersByTimeAsync(3000);

  const room = "Picture book people";
  const place = placeOf(room);
  expect(place).toBeDefined();
  press(room);
  await jest.advanceTimersByTimeAsync(3000);
  expect(texts()).toContain("Not today.");
  expect(placeOf(room)).toEqual(place);
});

test("what fails while somebody types shows above their keyboard", async () => {
  const server = createServer();
  server.controls.behave({ refuses: [{ path: "/api/v1/*", method: "POST", status: 500 }] });
  const { press, type, viewNamed, screen } = startOnlinePhone("asha@kiru.example", {
    server,
    lab: "find",
    height: 640,
  });
  await jest.advanceTimersByTimeAsync(6000);
  for (const label of ["Move", "Clone to another collection"]) {
    press(label);
    await jest.advanceTimersByTimeAsync(3000);
  }
  type("New collection name", "Trips");
  await jest.advanceTimersByTimeAsync(1000);
  press("Clone here");
  await jest.advanceTimersByTimeAsync(8000);
  const [, top, , height] = screen.placeOf(viewNamed("Not today."));
  expect(top).toBeGreaterThan(0);
  expect(top + height).toBeLessThan(screen.end());
});

test("a double tap opens another app once, and a press after that opens it anew", async () => {
  const share = jest.fn(async () => ({}));
  const { placeOf, tap, showHomeScreen } = startOnlinePhone("asha@kiru.example", {
    lab: "find",
    host: { ShareModule: { share } },
  });
  await jest.advanceTimersByTimeAsync(6000);
  const place = placeOf("Share reel") ?? { x: 0, y: 0 };
  const tapAndWait = async () => {
    tap(place);
    await jest.advanceTimersByTimeAsync(100);
  };
  await tapAndWait();
  await tapAndWait();
  expect(share).toHaveBeenCalledTimes(1);
  showHomeScreen(true);
  showHomeScreen(false);
  await tapAndWait();
  expect(share).toHaveBeenCalledTimes(2);
});
