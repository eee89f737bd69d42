import type { Battle } from "../../core/clients/battles-client";
import type { BookingBlock, BookingDesk, BookingRequest } from "../booking/bookings-client";
import { profileCounts, profileNotices } from "./profile-notices";

const NOW = new Date(2026, 5, 10, 12);
const at = (hours: number) => new Date(+NOW + hours * 3_600_000).toISOString();

const pair = {
  challenger_id: "you",
  challenger_name: "You",
  opponent_id: "ben",
  opponent_name: "Ben",
  starts_at: at(2),
  length_minutes: 15,
  fight_type: "jack",
  you_challenged: true,
};
const request = (id: string, fields: Partial<BookingRequest>): BookingRequest => ({
  ...pair,
  id,
  status: "waiting",
  proposals: [],
  you_rejected: false,
  instant: false,
  ...fields,
});
const byAna = { challenger_name: "Ana", opponent_name: "You", you_challenged: false };
const block = (id: string, hours: number): BookingBlock => ({
  ...pair,
  id,
  request_id: `request of ${id}`,
  starts_at: at(hours),
  ends_at: at(hours + 0.25),
});

const fight = {
  phase: "settled",
  you_side: "challenger",
  result: "clock",
  reason: "",
  winner_id: "you",
  winner_name: "You",
  challenger_count: 9,
  opponent_count: 4,
};
const battle = (id: string, fields: Partial<Battle["fight"]> = {}, own: Partial<Battle> = {}) =>
  ({
    ...pair,
    id,
    block_id: "",
    status: "ended",
    ends_at: at(-1),
    people: [],
    fight: { ...fight, ...fields },
    ...own,
  }) as unknown as Battle;

const summary = (desk: Partial<BookingDesk>, battles: Battle[] = []) =>
  profileNotices({ requests: [], blocks: [], ...desk }, battles, NOW).map(
    ({ status, title, actions }) =>
      [status, title, ...actions.map(({ label }) => label.replace(/\s/g, " "))].join(" | "),
  );

test("what asks for an answer comes first, what is over last", () => {
  const desk = {
    requests: [
      request("1", { status: "declined" }),
      request("2", { ...byAna, status: "countered", proposals: [at(24)] }),
      request("3", {}),
      request("4", { status: "countered", proposals: [at(24), at(24), at(25)] }),
      request("5", byAna),
      request("6", { status: "withdrawn" }),
      request("7", { status: "something new" }),
    ],
    blocks: [
      block("ahead", 1),
      block("begun", -0.1),
      block("begun late", -0.5),
      block("called off", 3),
      block("over", -2),
      block("over for long", -7),
    ],
  };
  const battles = [
    battle("a", {}, { block_id: "over" }),
    battle("b", { you_side: "", phase: "live" }, { block_id: "begun late", status: "open" }),
    battle("c", { you_side: "" }, { block_id: "called off" }),
  ];
  expect(summary(desk, battles)).toEqual([
    "Fight request | Ana asked | Accept | Time's bad | No fight",
    "Other times | Ben sent other times | Tomorrow, 12:00 PM | Tomorrow, 1:00 PM",
    "Waiting | Waiting on Ben | Pull it back",
    "Waiting | Waiting on Ana to pick",
    "Booked | Ben | Reject",
    "Booked | Ben",
    "Booked | Ben",
    "Ended | You won against Ben",
    "No fight | Ben",
    "Withdrawn | Ben",
  ]);
  expect(profileCounts(desk, battles)).toEqual({ fights: 6, pending: 4, wins: 1 });
});

test.each<[string, Partial<BookingRequest>, string, string]>([
  ["a start", { ...byAna, starts_at: at(-1) }, "Was for Today, 11:00 AM", "Time's bad | No fight"],
  [
    "a month",
    { ...byAna, starts_at: at(-720) },
    "Was for May 11, 12:00 PM",
    "Time's bad | No fight",
  ],
  [
    "a fight for now",
    { ...byAna, starts_at: at(-0.9), instant: true },
    "Prep window In 2 mins",
    "Accept | Time's bad | No fight",
  ],
  [
    "the hour of a fight for now",
    { ...byAna, starts_at: at(-1), instant: true },
    "Was for Today, 11:00 AM",
    "Time's bad | No fight",
  ],
  [
    "one of the other times",
    { status: "countered", proposals: [at(-1), at(24)] },
    "Window This week",
    "Tomorrow, 12:00 PM",
  ],
  ["all other times", { status: "countered", proposals: [at(-2), at(-1)] }, "Window Over", ""],
])("once %s has passed, it can't be booked", (_, fields, time, labels) => {
  const [notice] = profileNotices({ requests: [request("1", fields)], blocks: [] }, [], NOW);
  expect(`${notice.time.label} ${notice.time.value}`.replace(/\s/g, " ")).toBe(time);
  expect(notice.actions.map(({ label }) => label.replace(/\s/g, " ")).join(" | ")).toBe(labels);
});

test.each<[string, Partial<Battle["fight"]>, string, string]>([
  ["a defeat", { winner_id: "ben", winner_name: "Ben" }, "Ben won", "You 9, Ben 4"],
  ["a draw", { result: "draw" }, "Draw with Ben", "You 9, Ben 4. Volts return."],
  // Nobody has lost where nobody has won.
  ["no winner", { result: "", winner_id: null, winner_name: "" }, "Draw with Ben", "You 9, Ben 4"],
  ["a way out", { reason: "leave" }, "You won against Ben", "You 9, Ben 4. Ben left."],
])("%s is told as it was", (_, fields, title, line) => {
  const desk = { requests: [], blocks: [] };
  expect(profileNotices(desk, [battle("a", fields)], NOW)).toMatchObject([{ title, line }]);
});

test("fights of others don't count", () => {
  const theirs = battle("a", { you_side: "" });
  const watched = battle(
    "b",
    {},
    { people: [{ is_you: true, user_id: "me" }] as Battle["people"] },
  );
  const desk = { requests: [], blocks: [] };
  expect(profileNotices(desk, [theirs, watched], NOW)).toEqual([]);
  expect(profileCounts(desk, [theirs, watched])).toEqual({ fights: 0, pending: 0, wins: 0 });
});
