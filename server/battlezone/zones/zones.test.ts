/*
 * Plays whole zones through the HTTP routes, with phones for several accounts and a clock that is
 * moved by hand. openZone and startFight bring a zone to a known point, and the tests go on from
 * there through act, look and pass. The last two tests skip the routes and drive a bare match
 * through the functions of match-course, passing the time in themselves.
 */
import { MINUTE, SECOND } from "../../clock";
import { type Phone, startWithPhones } from "../../testing-phones";
import { newMatch } from "./match";
import { beginMatch, pressReady, proceedMatch, show } from "./match-course";

const ROOM = "sketch-walks";
const ZONES = "/api/v1/battlezone/zones/";

/** A zone of Asha's with Zoya and Leo inside. */
async function openZone(fightType = "blink") {
  const { controls, asha, zoya, leo } = startWithPhones();
  // The zone routes refuse whoever is not in the room, so Zoya and Leo have to join it before they
  // can enter the zone.
  for (const phone of [zoya, leo]) await phone("POST", `/api/v1/finds/rooms/${ROOM}/join`);
  const zone = { room_id: ROOM, name: "Eyes open", fight_type: fightType };
  const { id } = (await asha("POST", ZONES, zone)).body;
  const act = async (phone: Phone, step: string, body = {}) =>
    (await phone("POST", `${ZONES}${id}/${step}`, body)).body;
  const look = async (phone: Phone, part = "fight/") =>
    (await phone("GET", `${ZONES}${id}/${part}`)).body;
  /** Time passes while everybody's app asks on, as it does in a zone. */
  const pass = async (ms: number, phones = [asha, zoya, leo]) => {
    // Goes in steps of at most four seconds, so that 5 seconds become 4 and 1. Each look renews
    // heardAt for a phone inside the zone; one long jump would make everybody look silent and end
    // the fight. Phones left out of the list are the ones that fall silent.
    for (let left = ms; left > 0; left -= 4 * SECOND) {
      controls.advanceTime(Math.min(left, 4 * SECOND));
      for (const phone of phones) await look(phone);
    }
  };
  for (const phone of [zoya, leo]) await act(phone, "join/");
  return { controls, asha, zoya, leo, act, look, pass };
}

/** Asha and Zoya fight for 10 pulse each. */
async function startFight() {
  const zone = await openZone();
  const { asha, zoya, act, look, pass } = zone;
  await act(asha, "offers/", { user_id: "zoya", stake: 10 });
  // The offer's id is made by the server, so Zoya reads it from her own incoming list before she
  // can accept.
  const [offer] = (await look(zoya)).incoming;
  const { current } = await act(zoya, `offers/${offer.id}/accept/`);
  const match = `matches/${current.id}/`;
  // The match isn't ready to be confirmed at once: these five seconds let its countdown run out,
  // and only then do both press ready.
  await pass(5 * SECOND);
  for (const phone of [asha, zoya]) await act(phone, `${match}ready/`);
  return { ...zone, match };
}

const STILL = { blink: false, in_frame: true, shape: "" };

test("a fight for a stake is paid to the winner, and late moves do no harm", async () => {
  const { asha, zoya, leo, act, look, pass, match } = await startFight();
  expect(await look(leo)).toMatchObject({ current: { status: "live", stake: 10 } });
  // Everybody starts with 50 pulse, so 5 sent leaves Leo with 45. Asha made the offer, which is
  // why his pulse counts as the sender's.
  expect(await act(leo, "pulse/", { fighter_id: "asha", amount: 5 })).toMatchObject({
    pulse_balance: 45,
    current: { sender_pulse: 5, you_pulse_on: "asha" },
  });
  await pass(4 * SECOND);
  await act(asha, `${match}frame/`, STILL);
  // Zoya's blink settles the fight within this very request, so the answer already holds the
  // result. Her stake of 10 is gone: 50 - 10 = 40.
  expect(await act(zoya, `${match}frame/`, { ...STILL, blink: true })).toMatchObject({
    pulse_balance: 40,
    current: null,
    result: { winner_name: "Asha Menon", reason: "blink", you_lost: true },
  });
  // This frame names a match that is no longer current, so it is passed over and the answer is a
  // normal one. Asha has her own stake back and Zoya's too: 50 - 10 + 20 = 60.
  expect(await act(asha, `${match}frame/`, { ...STILL, blink: true })).toMatchObject({
    pulse_balance: 60,
    result: { you_won: true },
  });
  // Nobody held against it.
  expect(await look(leo)).toMatchObject({ pulse_balance: 50, result: { you_pulse_back: 5 } });
});

test("who leaves a fight or falls silent loses it", async () => {
  const left = await startFight();
  await left.act(left.zoya, "leave/");
  expect((await left.look(left.asha)).result).toMatchObject({ winner_id: "asha", reason: "left" });

  const silent = await startFight();
  // Zoya's phone is left out while the other two ask on for 24 seconds, so she is the only one to
  // go silent.
  await silent.pass(24 * SECOND, [silent.asha, silent.leo]);
  expect((await silent.look(silent.asha)).result).toMatchObject({
    winner_id: "asha",
    reason: "drop",
  });
  // Falling silent costs Zoya her place in the zone as well as the fight; Asha and Leo remain.
  expect((await silent.look(silent.asha, "")).people).toHaveLength(2);

  const gone = await startFight();
  gone.controls.advanceTime(SECOND);
  // Asha is heard one second later than Zoya. Then everybody is silent for a minute, and the one
  // who was heard last has to win, even though the whole minute is worked off at once.
  await gone.look(gone.asha);
  gone.controls.advanceTime(MINUTE);
  expect((await gone.look(gone.leo)).result).toMatchObject({ winner_id: "asha", reason: "drop" });
});

test("who puts the app away is waited for, and loses once", async () => {
  const { asha, leo, zoya, act, look, pass } = await startFight();
  expect(await act(zoya, "leave/?away=true")).toMatchObject({ you_are_inside: true });
  await pass(14 * SECOND, [asha, leo]);
  // Zoya asks again after 14 seconds away, which is soon enough: the fight is still live and
  // nothing has been decided.
  expect(await look(zoya)).toMatchObject({ current: { status: "live" }, result: null });

  await act(zoya, "leave/?away=true");
  // This time she stays away for 40 seconds, which is too long, and the fight is lost for her.
  await pass(40 * SECOND, [asha, leo]);
  const lost = { current: null, result: { winner_id: "asha", reason: "drop" } };
  expect(await look(asha)).toMatchObject({ ...lost, pulse_balance: 60 });
  expect(await look(zoya, "")).toMatchObject({ you_are_inside: false, pulse_balance: 40 });
  // Coming back must not charge her a second time: her balance stays at 50 - 10 = 40, and the same
  // result is still shown.
  expect(await act(zoya, "join/")).toMatchObject({ pulse_balance: 40 });
  expect(await look(zoya)).toMatchObject(lost);
});

test("both stakes come back when somebody doesn't press ready", async () => {
  const { asha, zoya, act, look, pass } = await openZone();
  await act(asha, "offers/", { user_id: "zoya", stake: 50 });
  const [offer] = (await look(zoya)).incoming;
  // The stake is all that Zoya has, so accepting brings her to 0, and the 50 seen later can only
  // be the stake come back.
  expect((await act(zoya, `offers/${offer.id}/accept/`)).pulse_balance).toBe(0);
  await pass(28 * SECOND);
  // Everybody kept asking, so nobody lost by silence. The match was dropped, and a dropped match
  // is not shown as a result.
  expect(await look(zoya)).toMatchObject({ pulse_balance: 50, current: null, result: null });
});

test("the last host passes the role on, and who was only away gets it back", async () => {
  const { asha, zoya, act, look } = await openZone();
  // Asha opened the zone and is its only host, so the role has to pass on while she is away.
  await act(asha, "leave/?away=true");
  expect(await look(zoya, "")).toMatchObject({ you_are_host: true });
  expect(await act(asha, "join/")).toMatchObject({ you_are_host: true });
  // Zoya leaves for good instead of going away, so no place is kept for her and she comes back
  // without the role.
  expect(await act(zoya, "leave/")).toMatchObject({ you_are_inside: false });
  expect(await act(zoya, "join/")).toMatchObject({ you_are_host: false });
});

test("who is removed from the room is out of its zone, and loses the fight", async () => {
  const { asha, leo, look } = await startFight();
  // This goes to the room's routes, not the zone's. The zone finds out by comparing its people
  // with the room's members.
  await asha("DELETE", `/api/v1/finds/rooms/${ROOM}/members/zoya`);
  expect(await look(leo)).toMatchObject({ current: null, result: { winner_name: "Asha Menon" } });
  const { people } = await look(leo, "");
  expect(people).toHaveLength(2);
});

test("an empty zone ends after a while, and its room gets the recording", async () => {
  const { controls, asha, zoya, leo, act, look } = await openZone();
  await act(zoya, "chat/", { text: "I saw that." });
  // The order matters for the kinds checked below: Asha, the host, goes first, then Zoya, then
  // Leo.
  for (const phone of [asha, zoya, leo]) await act(phone, "leave/");
  expect(await look(asha, "")).toMatchObject({ status: "empty" });
  // One minute more than the ten that an empty zone is kept.
  controls.advanceTime(11 * MINUTE);
  expect(await look(asha, "")).toMatchObject({ status: "ended" });
  const posts = (await asha("GET", `/api/v1/finds/rooms/${ROOM}/posts`)).body.items;
  expect(JSON.parse(posts[0].body)).toMatchObject({
    kind: "zone-recording",
    messages: [{ name: "Zoya Khan", text: "I saw that." }],
  });
  // The three joins come first. Asha's leaving hands the role to Zoya, and Zoya's hands it to Leo;
  // after Leo nobody is left to take it, so the list ends with a leave.
  const { people } = await look(asha, "replay/");
  expect(people.map(({ kind }: { kind: string }) => kind).join(" ")).toBe(
    "join join join leave role leave role leave",
  );
});

test("those who act by themselves take a challenge, and lose when nobody else does", async () => {
  const { controls, asha } = startWithPhones();
  const at = `${ZONES}who-blinks-first/`;
  const look = async () => (await asha("GET", `${at}fight/`)).body;
  await asha("POST", `${at}join/`);
  await asha("POST", `${at}offers/`, { user_id: "ravi", stake: 3 });
  // Ravi has no phone here: three seconds are enough for him to accept by himself. Asha then
  // presses ready alone, and the match still goes live.
  controls.advanceTime(3 * SECOND);
  const { current } = await look();
  controls.advanceTime(6 * SECOND);
  await asha("POST", `${at}matches/${current.id}/ready/`);
  expect((await look()).current.status).toBe("live");
  controls.advanceTime(12 * SECOND);
  // Asha sends no frame at all, and Ravi is the one to blink. She gets 50 - 3 + 6 = 53.
  expect(await look()).toMatchObject({
    pulse_balance: 53,
    result: { you_won: true, reason: "blink" },
  });
});

test("those who act by themselves ask a user for a fight once", async () => {
  const { controls, asha } = startWithPhones();
  const at = `${ZONES}who-blinks-first/`;
  await asha("POST", `${at}join/`);
  // Moves the clock by ten seconds at each call, so the three calls look at 10, 20 and 30 seconds.
  // The offer is there at the second look, and after it is declined no other follows.
  const incoming = async () => {
    controls.advanceTime(10 * SECOND);
    return (await asha("GET", `${at}fight/`)).body.incoming;
  };
  expect(await incoming()).toEqual([]);
  const [offer] = await incoming();
  expect(offer).toMatchObject({ sender_name: "Ravi Kulkarni", stake: 2 });
  await asha("POST", `${at}offers/${offer.id}/decline/`);
  expect(await incoming()).toEqual([]);
});

/**
 * Seconds are counted from "Go", so a negative number is a move made before it.
 */
type Play = [by: "a" | "b", afterGo: number, shape: string][];

test.each<[string, string, Play, string | null, string]>([
  ["draw", "the first palm", [["b", 1, "palm"]], "b", "palm"],
  ["draw", "a palm before Go", [["b", -1, "palm"]], "a", "false_start"],
  ["draw", "a fist", [["b", 1, "rock"]], null, "void"],
  ["hands", "hands up", [["a", 1, "up"]], "a", "up"],
  ["wide", "an open mouth", [["a", 1, "wide"]], "a", "wide"],
  ["laugh", "a laugh", [["a", -2, "laugh"]], "b", "laugh"],
  ["look", "a look away", [["a", 1, "away"]], "b", "look"],
  ["lean", "a lean", [["b", 1, "lean"]], "a", "lean"],
  ["call", "the called shape", [["b", 1, "called"]], "b", "call"],
  ["statue", "no pose in time", [["b", 1, "called"]], "b", "miss"],
  [
    "statue",
    "leaving the pose",
    [
      ["a", 1, "called"],
      ["b", 2, "called"],
      ["a", 9, "out"],
    ],
    "b",
    "statue",
  ],
])("%s is decided by %s", (game, _, play, winner, reason) => {
  const offer = { id: "1", sender: "a", recipient: "b", stake: 0, at: 0 };
  const match = newMatch(offer, game, 0, () => false);
  beginMatch(match, 0);
  proceedMatch(match, 5 * SECOND);
  for (const fighter of match.fighters) pressReady(match, fighter, 6 * SECOND);
  // A match without a goAt is timed from second nine instead, three seconds after both have
  // pressed ready.
  const go = match.goAt ?? 9 * SECOND;
  for (const [by, afterGo, shape] of play) {
    const at = go + afterGo * SECOND;
    // The match has to be brought up to the time of the move first, so that the move meets the
    // phase it belongs to.
    proceedMatch(match, at);
    // "called" is no shape of its own: it stands for whatever this match calls for.
    const shown = shape === "called" ? match.calledShape : shape;
    const fighter = match.fighters[by === "a" ? 0 : 1];
    show(match, fighter, { blink: false, inFrame: true, shape: shown }, at);
  }
  // Far enough ahead to settle what no move has decided, such as the fist that ends void or the
  // pose that never came.
  expect(proceedMatch(match, 5 * MINUTE)).toMatchObject({ winner, reason });
});

test("rock, paper, scissors is won with two points, and an empty throw loses", () => {
  const offer = { id: "1", sender: "a", recipient: "b", stake: 0, at: 0 };
  const match = newMatch(offer, "rps", 0, () => false);
  beginMatch(match, 0);
  proceedMatch(match, 5 * SECOND);
  const [a, b] = match.fighters;
  for (const fighter of match.fighters) pressReady(match, fighter, 6 * SECOND);
  const points = [];
  for (const [one, other] of [
    ["rock", "scissors"],
    ["rock", "rock"],
    ["rock", "paper"],
    ["paper", ""],
  ]) {
    // Read again in every round, since the next throw has a new time.
    const at = match.revealAt ?? 0;
    show(match, a, { blink: false, inFrame: true, shape: one ?? "" }, at - 1);
    show(match, a, { blink: false, inFrame: true, shape: one ?? "" }, at);
    // For the empty throw b shows nothing at all, and that gives the point to a. The rounds go
    // win, tie, loss, win, so a reaches two points in the fourth.
    if (other) show(match, b, { blink: false, inFrame: true, shape: other }, at + 1);
    proceedMatch(match, at + 2 * SECOND);
    points.push([a.points, b.points]);
  }
  expect(points).toEqual([
    [1, 0],
    [1, 0],
    [1, 1],
    [2, 1],
  ]);
  expect(match.verdict).toMatchObject({ winner: "a", reason: "rps" });
});
