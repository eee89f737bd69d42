/*
 * Plays whole fights through the routes, with several phones and a clock that moves only when told
 * to. `startFight` brings Asha to the moment of the start, and each test then acts, advances the
 * time and looks at the record. Payouts are also checked directly, without a world. The expected
 * numbers follow from the paces, graces and shares in the battle modules, so a change to those
 * constants shows up here.
 */
import { MINUTE, SECOND } from "../clock";
import { type Phone, startWithPhones } from "../testing-phones";
import { payoutsOf } from "./battle-payouts";

const BATTLES = "/api/v1/battlezone/battles/";
const GOOD = { frame: true, brightness: true, distance: true };

/** A fight of Asha, who stands well before her camera when it begins. */
async function startFight(fight: { against?: string; lasts?: number } = {}) {
  const phones = startWithPhones();
  const { controls, asha } = phones;
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 30, ...fight });
  const at = (call = "") => `${BATTLES}${id}/${call}`;
  // Gives the body alone; where the status matters, the tests call the phone with `at` themselves.
  const act = async (phone: Phone, call: string, body = {}) =>
    (await phone("POST", at(call), body)).body;
  await act(asha, "join/");
  await act(asha, "check/", GOOD);
  // Reaches the start itself. Asha has been ready since before it, so against the default opponent
  // the fight is live from here, with its whole length left. Against Zoya it stays in its check
  // until she is ready too.
  controls.advanceTime(30 * SECOND);
  const look = async (phone = asha) => (await phone("GET", at())).body;
  return { ...phones, at, act, look };
}

test("a fight goes from its check to its result, and pays who raised volts on the winner", async () => {
  const { controls, asha, zoya, leo, act, look, at } = await startFight({ lasts: 60 });
  expect(await look()).toMatchObject({
    you_are_host: true,
    fight: { phase: "live", you_side: "challenger", clock_seconds: 60, raising_open: true },
  });

  // Leo doesn't follow Asha yet, so he may not raise volts on her; the loop below follows first.
  expect((await leo("POST", at("raise/"), { fighter_id: "asha", amount: 4 })).status).toBe(403);
  for (const [phone, fighter, amount] of [
    [leo, "asha", 4],
    [zoya, "ishita", 20],
  ] as const) {
    await phone("POST", `/api/v1/battlezone/fighters/${fighter}/follow/`, {});
    await act(phone, "raise/", { fighter_id: fighter, amount });
  }
  // Zoya has put all 20 of her daily volts on Ishita, so not even one more can be paid.
  expect((await zoya("POST", at("raise/"), { fighter_id: "ishita", amount: 1 })).status).toBe(402);

  controls.advanceTime(50 * SECOND);
  for (let rep = 0; rep < 25; rep++) await act(asha, "squat/");
  // The opponent acts by herself, once every 2.5 seconds: 50 / 2.5 = 20.
  expect((await look()).fight).toMatchObject({ challenger_count: 25, opponent_count: 20 });

  // Goes to second 80, well past the end at 60, to show that the result counts from the end and
  // not from when somebody looks.
  controls.advanceTime(30 * SECOND);
  // Whoever looks at the purse first finds the volts there.
  expect((await leo("GET", "/api/v1/battlezone/purse/")).body.balance).toBe(38);
  // This squat comes after the end and isn't counted. The opponent stops at 60 / 2.5 = 24.
  expect((await act(asha, "squat/")).fight).toMatchObject({
    phase: "settled",
    reason: "clock",
    winner_name: "Asha Menon",
    challenger_count: 25,
    opponent_count: 24,
    your_diamonds: 2,
  });
  // A settled battle stays open while a host is there, but for 10 minutes after its end at most.
  expect((await look()).status).toBe("open");
  controls.advanceTime(10 * MINUTE);
  expect((await look()).status).toBe("ended");
  expect((await asha("POST", at("join/"), {})).status).toBe(409);
});

test("even counts are a draw, and all volts come back", async () => {
  const { controls, asha, leo, act, look } = await startFight({ lasts: 10 });
  await leo("POST", "/api/v1/battlezone/fighters/ishita/follow/", {});
  expect(await act(leo, "raise/", { fighter_id: "ishita", amount: 7 })).toMatchObject({
    purse_balance: 13,
  });
  // As many as the opponent manages in 10 seconds at one per 2.5.
  for (let rep = 0; rep < 4; rep++) await act(asha, "squat/");
  controls.advanceTime(10 * SECOND);
  expect(await look(leo)).toMatchObject({
    purse_balance: 20,
    fight: { result: "draw", reason: "clock", winner_id: null, your_diamonds: 7 },
  });
});

// Each row has the reason, the winner's id, or "" for none, and what the fighters do once the
// fight is live.
test.each<[string, string, (fight: Awaited<ReturnType<typeof startFight>>) => Promise<unknown>]>([
  ["leave", "zoya", ({ act, asha }) => act(asha, "leave/")],
  [
    "both_leave",
    "",
    async ({ act, asha, zoya }) => {
      await act(asha, "leave/");
      await act(zoya, "leave/");
    },
  ],
  ["mismatch", "zoya", ({ act, asha }) => act(asha, "check/", { ...GOOD, distance: false })],
  [
    "both_off",
    "",
    async ({ act, asha, zoya }) => {
      await act(asha, "check/", { ...GOOD, distance: false });
      await act(zoya, "check/", { ...GOOD, brightness: false });
    },
  ],
])("a fight of two users ends by %s", async (reason, winner, happen) => {
  const fight = await startFight({ against: "zoya" });
  const { controls, zoya, act, look } = fight;
  expect((await look()).fight.phase).toBe("check");
  await act(zoya, "join/");
  expect((await act(zoya, "check/", GOOD)).fight.phase).toBe("live");
  await happen(fight);
  // Nothing is decided at once: walking out has 3 seconds of grace and standing badly has 20.
  expect((await look()).fight.phase).toBe("live");
  // Just enough for the longer grace, as the outcome holds from the very moment it runs out.
  controls.advanceTime(20 * SECOND);
  expect((await look()).fight).toMatchObject({ reason, winner_id: winner || null });
});

test("a fighter who walked out by mistake can come back at once", async () => {
  const { controls, asha, act, look } = await startFight();
  await act(asha, "leave/");
  // One second short of the 3 after which walking out loses the fight.
  controls.advanceTime(2 * SECOND);
  await act(asha, "join/");
  await act(asha, "check/", GOOD);
  // Longer than both graces, so the fight would be over if either were still running.
  controls.advanceTime(30 * SECOND);
  expect((await look()).fight.phase).toBe("live");
});

test("a fight without one of its fighters is a draw after a minute", async () => {
  const { controls, look } = await startFight({ against: "zoya" });
  // The clock already stands at the start, so this is the last moment of the check. Asha was
  // ready, yet she doesn't win.
  controls.advanceTime(MINUTE);
  expect((await look()).fight).toMatchObject({ result: "draw", reason: "no_show" });
});

// The results stand for a, b, c and the winner w. In the first row the pot is 35, with 20 on the
// loser, so w gets 2 and 33 are shared by 10 to 5: 22 and 11. In the second nobody raised on w, so
// nothing is shared and the whole pot is left for w.
test.each([
  [
    "shared by who raised some on the winner",
    { a: ["w", 10], b: ["w", 5], c: ["l", 20] },
    [22, 11, 0, 2],
  ],
  ["the winner's when nobody raised any on them", { c: ["l", 20] }, [0, 0, 0, 20]],
  ["no more than they were when nobody raised any on the loser", { a: ["w", 3] }, [3, 0, 0, 0]],
])("volts are %s", (_, raises, expected) => {
  const payouts = payoutsOf({
    raises: new Map(
      Object.entries(raises).map(([id, [on, volts]]) => [
        id,
        { on: String(on), volts: Number(volts) },
      ]),
    ),
    outcome: { at: 0, reason: "clock", winner: "w" },
  });
  // Who gets nothing has no entry in the map, hence the 0.
  expect(["a", "b", "c", "w"].map((id) => payouts.get(id) ?? 0)).toEqual(expected);
});

test("who has missed many lines gets the next ones first, in order", async () => {
  const { controls, leo } = startWithPhones();
  // Lets enough lines gather for a full page after the third, in a fight of 30 minutes that is
  // still on.
  controls.advanceTime(10 * MINUTE);
  const chat = `${BATTLES}arjun-priya/chat/`;
  const ids = async (query: string) =>
    (await leo("GET", chat + query)).body.messages.map(({ id }: { id: number }) => id);
  const newest = await ids("");
  expect(newest).toHaveLength(30);
  expect(await ids(`?before_id=${newest[0]}`)).toContain(newest[0] - 1);
  const missed = await ids("?after_id=3");
  // The page begins right after the line that was seen last, at 4, and not with the newest 30,
  // which would leave a gap.
  expect([missed[0], missed.length]).toEqual([4, 30]);
  // Reading is open to Leo from outside, but writing takes joining first.
  expect((await leo("POST", chat, { text: "Go!" })).status).toBe(403);
  await leo("POST", `${BATTLES}arjun-priya/join/`, {});
  await leo("POST", chat, { text: " Go! " });
  expect((await leo("GET", chat)).body.messages.at(-1)).toMatchObject({ text: "Go!" });
  // Each of these emoji is two UTF-16 units long, so `length` would say 4000 for 2000 characters.
  expect((await leo("POST", chat, { text: "🔥".repeat(2000) })).status).toBe(200);
});

test("the next fight is listed first, and one's own stays there", async () => {
  const { controls, asha, leo } = startWithPhones();
  const own = controls.arrangeBattle("asha@kiru.example", { startsIn: 60 });
  const list = async (phone: Phone) => (await phone("GET", BATTLES)).body.battles;
  const listed = await list(asha);
  // Leaves out the settled ones, which have to come after all others in the list.
  const next = listed.filter(
    ({ fight }: { fight: { phase: string } }) => fight.phase !== "settled",
  );
  const starts = next.map(({ starts_at }: { starts_at: string }) => starts_at);
  // ISO times of one format sort as text in the order of time.
  expect(starts).toEqual([...starts].sort());
  expect(listed.slice(0, next.length)).toEqual(next);

  // Seven hours later the fight is long over: it has gone from Leo's list but stays in that of
  // Asha, who was to fight in it.
  controls.advanceTime(7 * 60 * MINUTE);
  const has = (battles: { id: string }[]) => battles.some(({ id }) => id === own);
  expect([has(await list(asha)), has(await list(leo))]).toEqual([true, false]);
});
