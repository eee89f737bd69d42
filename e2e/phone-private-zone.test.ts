import { createServer } from "../server/app";
import { startLivePhone, until } from "./phone-live-video";

test("two friends stake a pulse on who blinks first, each on their phone", async () => {
  const server = createServer();
  const link = "kiru://room/travel-weekends";
  const asha = startLivePhone("asha@kiru.example", { server, link });
  const zoya = startLivePhone("zoya@kiru.example", { server, link });
  const friends = [asha, zoya];
  const press = async ({ shows, press }: typeof asha, label: string) => {
    await until(() => shows(label));
    press(label);
  };

  await press(asha, "Create a private zone");
  await until(() => asha.shows("Zone name"));
  asha.type("Zone name", "Who packs the tent");
  await press(asha, "Create");
  await press(zoya, "Who packs the tent, 1 inside");
  await press(zoya, "Enter");

  await press(asha, "Challenge Zoya Khan");
  await press(asha, "Send challenge");
  await press(zoya, "Accept Asha Menon's challenge for 1 pulse");
  for (const friend of friends) await press(friend, "Press ready for this fight");
  await until(() => friends.every(({ pictures }) => pictures() === 2));
  zoya.film("Blinks");
  await until(() => asha.shows("You won. Zoya Khan lost. Zoya Khan blinked."));
  await until(() => zoya.shows("You lost. Asha Menon won. You blinked."));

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
