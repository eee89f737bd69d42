/*
 * Plays two friends in two pages against one server, from opening a private zone to the end of a
 * fight for pulses. `shareZone` starts the walk, signs both in and brings them into the same zone,
 * and `meet` gives each the same set of actions, bound to their own page. `getReady` works on the
 * server of the shared `walk`, so it can come only after `shareZone`. The sums that the tests wait
 * for build on each other: each friend begins with 50 pulses, and a stake is taken from both when
 * a challenge is accepted.
 */
import type { Page } from "playwright-core";
import { comeHome, eventually, lookAndGoBack, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const MINUTE = 60_000;

/** Somebody whose phone is set up, and what they do and see in a private zone. */
async function meet(page: Page, email: string) {
  await comeHome(page, email);
  // A name given as a string matches any part of a button's name, whatever its case. Where several
  // buttons match, the last in the document is pressed.
  const press = (name: string | RegExp) => page.getByRole("button", { name }).last().click();
  return {
    page,
    press,
    async openRoom() {
      await page.getByRole("tab", { name: "Rooms" }).click();
      await press(/^Travel & weekends/);
    },
    type: (field: string, text: string) => page.getByRole("textbox", { name: field }).fill(text),
    // Without `exact`, waiting for "7 pulses" would also be content with "57 pulses".
    holds: (pulses: number) => page.getByLabel(`${pulses} pulses`, { exact: true }).waitFor(),
    reads: (result: string) => page.getByRole("status", { name: result }).waitFor(),
    seesBothFighters: () => page.locator("video").nth(1).waitFor(),
  };
}

/** Asha opens a private zone, and Zoya enters it. */
async function shareZone(name: string) {
  walk = await startWalk();
  const friends = await Promise.all([
    meet(walk.page, "asha@kiru.example"),
    meet(await walk.another(), "zoya@kiru.example"),
  ]);
  const [asha, zoya] = friends;
  await asha.openRoom();
  await asha.press("Create a private zone");
  await asha.type("Zone name", name);
  // Anchored, because the plain string "Create" would match "Create a private zone" too.
  await asha.press(/^Create$/);
  await asha.holds(50);

  await zoya.openRoom();
  // Zoya finds the zone by a name that counts Asha, so Asha must be inside before this press.
  await zoya.press(`${name}, 1 inside`);
  await zoya.press("Enter");
  return { asha, zoya, friends };
}

/** Both press that they are ready. A fight counts down for 5 seconds, and then waits no more than 20 for them. */
async function getReady(friends: Awaited<ReturnType<typeof meet>>[]) {
  // The 5000 ms pass the whole countdown at once. Time is held until both presses are through, so
  // that a slow page doesn't use up the seconds that the fight waits.
  const { server } = walk;
  server.holdTime(true);
  server.advanceTime(5000);
  await Promise.all(friends.map(({ press }) => press("Press ready for this fight")));
  server.holdTime(false);
}

test("two friends stake pulse on a fight in a private zone, and the room keeps its recording", async () => {
  const { asha, zoya, friends } = await shareZone("Who packs the tent");
  // As on a server whose reads come from a copy, and tell no more than they must.
  walk.server.behave({ lagMs: 2000, leavesOut: true });
  await asha.press("Challenge Zoya Khan");
  // More than she holds becomes all that she holds, as the press leaves the field: that one sends nothing yet.
  await asha.type("Pulse stake", "100");
  const { mouse } = asha.page;
  await asha.page.getByRole("button", { name: "Send challenge" }).hover();
  await mouse.down();
  const stake = asha.page.getByRole("textbox", { name: "Pulse stake" });
  await eventually(async () => expect(await stake.inputValue()).toBe("50"));
  await mouse.up();
  await asha.type("Pulse stake", "7");
  await asha.press("Send challenge");
  await zoya.press("Accept Asha Menon's challenge for 7 pulses");
  await Promise.all(friends.map(({ holds }) => holds(43)));

  await getReady(friends);
  await Promise.all(friends.map(({ seesBothFighters }) => seesBothFighters()));
  await zoya.page.evaluate(() => window.__kiru.playForCamera("Nobody"));
  await Promise.all([
    asha.reads("You won. Zoya Khan lost. Zoya Khan left the frame."),
    zoya.reads("You lost. Asha Menon won. You left the frame."),
  ]);
  // Both paid 7 of their 50 and had 43. The winner gets both stakes, 43 + 14 = 57, and the loser
  // stays at 43.
  await Promise.all([asha.holds(57), zoya.holds(43)]);

  await zoya.press("Leave room");
  await asha.press("Leave room");
  await asha.page.getByRole("button", { name: /^Who packs the tent, .*0 inside$/ }).waitFor();
  walk.server.advanceTime(10 * MINUTE);
  await asha.press("Back");
  const recording = asha.page.getByRole("region", { name: "Zone recording" });
  await recording.getByText("Who packs the tent").waitFor();
});

test("who looks elsewhere while their challenge is accepted comes back with a camera", async () => {
  const { asha, zoya, friends } = await shareZone("Who looks away");
  await zoya.press("Challenge Asha Menon");
  await zoya.press("Send challenge");
  const accept = asha.page.getByRole("button", { name: /^Accept Zoya Khan's challenge/ });
  await accept.waitFor();
  await zoya.page.evaluate(() => window.__kiru.openLink("kiru://friends"));
  await zoya.page.getByRole("heading", { name: "Friends" }).waitFor();
  // Their fight would be off while a slow machine still opens its cameras.
  walk.server.holdTime(true);
  await accept.click();
  // No stake was typed, so the one that the form begins with counts: 50 has become 49, which makes
  // it 1.
  await asha.holds(49);
  await lookAndGoBack(zoya.page);
  await Promise.all(friends.map(({ seesBothFighters }) => seesBothFighters()));
});

test("whatever a notice opens, the fight for a stake goes on beneath, and back leads there", async () => {
  const { asha, zoya, friends } = await shareZone("Who holds on");
  // Asha has come by the tab of the rooms, and Zoya, who may leave as no host, by the room's own link.
  const room = "kiru://room/travel-weekends";
  const follow = ({ page }: typeof asha, to: string) =>
    page.evaluate((link) => window.__kiru.openLink(link), to);
  await zoya.press("Leave room");
  await follow(zoya, room);
  await zoya.press("Who holds on, 1 inside");
  await zoya.press("Enter");
  await zoya.press("Challenge Asha Menon");
  await zoya.type("Pulse stake", "10");
  await zoya.press("Send challenge");
  await asha.press(/^Accept Zoya Khan's challenge/);
  await Promise.all(friends.map(({ holds }) => holds(40)));

  const lookElsewhere = async (friend: typeof asha) => {
    for (const notice of [room, "kiru://zone/profile", "kiru://curatorix"]) {
      await follow(friend, notice);
      // The way back is tried only once the new page really covers the zone. Otherwise going back
      // could leave the zone itself.
      await friend.page.getByRole("button", { name: "Leave room" }).waitFor({ state: "hidden" });
      await lookAndGoBack(friend.page);
      // Still 50 - 10: coming back neither returns the stake nor takes it a second time.
      await friend.holds(40);
    }
  };
  // Held before anybody looks elsewhere, since three detours in each page may take longer than the
  // countdown.
  walk.server.holdTime(true);
  await Promise.all(friends.map(lookElsewhere));
  await getReady(friends);
  await Promise.all(friends.map(({ seesBothFighters }) => seesBothFighters()));
});

test("a fight for a stake waits for who is at the home screen for a moment, and no longer", async () => {
  const { asha, zoya, friends } = await shareZone("Who comes back");
  const putAway = async () => {
    // The wait begins before the app is left, because an answer that came earlier would be missed.
    // It isn't awaited here, or the next line would never run.
    const left = asha.page.waitForResponse(/\/leave\/\?away=true$/);
    await asha.page.evaluate(() => window.__kiru.leaveApp());
    await left;
  };
  const fight = async (held: number) => {
    await asha.press("Challenge Zoya Khan");
    await asha.type("Pulse stake", "10");
    await asha.press("Send challenge");
    await zoya.press(/^Accept Asha Menon's challenge/);
    await asha.holds(held);
  };
  await fight(40);
  await getReady(friends);
  await putAway();
  await asha.page.evaluate(() => window.__kiru.returnToApp());
  await Promise.all(friends.map(({ seesBothFighters }) => seesBothFighters()));
  await zoya.page.evaluate(() => window.__kiru.playForCamera("Nobody"));
  await asha.reads("You won. Zoya Khan lost. Zoya Khan left the frame.");
  // It closes by itself.
  const result = asha.page.getByRole("button", { name: "Close the result" });
  // The next fight begins with a press in the same page, so the result must be out of the way
  // first.
  await result.waitFor({ state: "hidden" });

  // Asha won the first fight, 40 + 20 = 60, and pays 10 again, which leaves 50.
  await fight(50);
  await putAway();
  await zoya.reads("You won. Asha Menon lost. Asha Menon dropped.");
  // Zoya went from 50 to 40, lost, paid down to 30, and now gets both stakes: 30 + 20 = 50.
  await zoya.holds(50);
  await asha.page.evaluate(() => window.__kiru.returnToApp());
  await asha.holds(50);
});

test("a challenge lies over the one that is being written, and typing doesn't answer it", async () => {
  const { asha, zoya } = await shareZone("Who cooks");
  await asha.press("Challenge Zoya Khan");
  await asha.type("Pulse stake", "7");
  await zoya.press("Challenge Asha Menon");
  await zoya.press("Send challenge");
  const dismiss = asha.page.getByRole("button", { name: "Close the challenge" });
  await dismiss.waitFor();
  // The keys go to whatever has the focus. Digits would change the stake of 7 if the field below
  // still had it, and a space would press a button that had it.
  await asha.page.keyboard.type("12 ");
  await dismiss.click({ position: { x: 5, y: 5 } });
  await dismiss.waitFor({ state: "detached" });
  expect(await asha.page.getByRole("textbox", { name: "Pulse stake" }).inputValue()).toBe("7");
});
