import type { ReplayFight, ReplayPresence } from "../../../services/rooms/zone-replay";
import { cuesAt, fightAt, peopleAt } from "./replay-timeline";

test.each([
  [0, []],
  [0.95, [1]],
  [3.94, [1, 2, 3]],
  [3.96, [2, 3, 4]],
  [60, [3, 4, 5]],
])("at %d s the lines of %j show", (t, shown) => {
  const cues = [1, 2, 3, 4, 5].map((at) => ({ at, name: "Ana", text: "hi" }));
  expect(cuesAt(cues, t).map((cue) => cue.at)).toEqual(shown);
});

function event(at: number, kind: ReplayPresence["kind"], name: string, role = ""): ReplayPresence {
  return { at, kind, userId: name, name, isHost: role === "host", isSpeaker: role === "speaker" };
}

test.each([
  [0.5, []],
  [2.5, ["Ben host", "Ada", "Cem"]],
  [3, ["Ben host", "Cem speaker", "Ada"]],
  [4, ["Cem speaker", "Ada"]],
  [9, ["Cem speaker", "Ada"]],
])("at %d s %j are present", (t, people) => {
  const events = [
    event(1, "join", "Cem"),
    event(1, "join", "Ada"),
    event(2, "join", "Ben", "host"),
    event(3, "role", "Cem", "speaker"),
    event(4, "leave", "Ben"),
    event(10, "leave", "Cem"),
    event(5, "leave", "Ada"),
  ];
  const seats = peopleAt(events, t).map((seat) => {
    const role = (seat.isHost && " host") || (seat.isSpeaker && " speaker") || "";
    return seat.name + role;
  });
  expect(seats).toEqual(people);
});

const fight: ReplayFight = {
  senderName: "Ana",
  recipientName: "Ben",
  stake: 5,
  acceptedAt: 30.04,
  countdownEndsAt: 38,
  liveAt: 40,
  endedAt: 100,
  winnerName: "Ben",
  outcome: "won",
};

test.each([
  [29.9, ""],
  [30, "Ana vs Ben · 5 · ready"],
  [35, "Ana vs Ben · 5 · countdown"],
  [38, "Ana vs Ben · 5 · ready"],
  [40, "Ana vs Ben · 5 · blink"],
  [99.99, "Ana vs Ben · 5 · blink"],
  [100, "Ana vs Ben · Ben won"],
  [106, "Ana vs Ben · Ben won"],
  [106.01, ""],
])("at %d s the fight reads %j", (t, line) => {
  expect(fightAt([fight], t)).toBe(line);
});

test.each<[string, Partial<ReplayFight>, string]>([
  ["without a stake", { stake: 0, endedAt: null }, "Ana vs Ben · blink"],
  [
    "without times",
    { countdownEndsAt: null, liveAt: null, endedAt: null },
    "Ana vs Ben · 5 · ready",
  ],
  ["called off", { outcome: "void" }, "Ana vs Ben · no winner"],
  ["without a winner", { winnerName: "" }, "Ana vs Ben · no winner"],
])("a fight %s", (_, fields, line) => {
  expect(fightAt([{ ...fight, ...fields }], 100)).toBe(line);
});

test("of two fights the later in the list is told", () => {
  const next = { ...fight, senderName: "Cem", acceptedAt: 101, liveAt: null, endedAt: null };
  expect(fightAt([fight, next], 102)).toBe("Cem vs Ben · 5 · ready");
  expect(fightAt([next, fight], 102)).toBe("Ana vs Ben · Ben won");
});
