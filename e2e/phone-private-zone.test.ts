import { createServer } from "../server/app";
import { SMALL } from "./phone/drawn";
import { faultsIn } from "./phone/faults";
import { startLivePhone, until } from "./phone/live-video";

/** Presses it once it is there. */
async function press({ shows, press }: ReturnType<typeof startLivePhone>, label: string) {
  await until(() => shows(label));
  press(label);
}

/** Asha opens a private zone in a room, and Zoya enters it. */
async function meetInZone() {
  const server = createServer();
  const link = "kiru://room/travel-weekends";
  const asha = startLivePhone("asha@kiru.example", { server, link, ...SMALL });
  const zoya = startLivePhone("zoya@kiru.example", { server, link, isRtl: true });
  await press(asha, "Create a private zone");
  await until(() => asha.shows("Zone name"));
  asha.type("Zone name", "Who packs the tent");
  await press(asha, "Create");
  await press(zoya, "Show Recent private zones");
  await press(zoya, "Who packs the tent, 1 inside");
  await press(zoya, "Enter");
  return { asha, zoya };
}

test("two friends stake a pulse on who blinks first, each on their phone", async () => {
  const { asha, zoya } = await meetInZone();
  const friends = [asha, zoya];
  const noFaults = () => expect(friends.flatMap(faultsIn)).toEqual([]);

  await until(() => asha.shows("Challenge Zoya Khan"));
  noFaults();
  await press(asha, "Challenge Zoya Khan");
  await press(asha, "Send challenge");
  await press(zoya, "Accept Asha Menon's challenge for 1 pulse");
  for (const friend of friends) await press(friend, "Press ready for this fight");
  await until(() => friends.every(({ pictures }) => pictures() === 2));
  noFaults();
  zoya.film("Blinks");
  await until(() => asha.shows("You won. Zoya Khan lost. Zoya Khan blinked."));
  await until(() => zoya.shows("You lost. Asha Menon won. You blinked."));

  noFaults();
  for (const friend of friends) await press(friend, "Close");
  await press(zoya, "Leave room");
  // A host stays for as long as there is anybody else.
  await until(() => asha.shows("1 here"));
  await press(asha, "Leave room");
  await until(() => friends.every(({ open }) => open().length === 0));
  for (const { complaints, hasEnded } of friends) {
    expect(complaints).toEqual([]);
    expect(hasEnded()).toBe(false);
  }
});

test("who has left by the home button hears nobody inside", async () => {
  const { asha, zoya } = await meetInZone();
  await press(asha, "Turn your mic on");
  await until(() => zoya.heard() === 1);
  zoya.showHomeScreen(true);
  await until(() => zoya.heard() === 0);
});
