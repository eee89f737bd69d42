/*
 * Checks the words on a fight's plate during the countdown, the wait, the "Go" and the reveal.
 * Each row lays a few changes over one base match and reads the plate at the fixed `NOW`.
 * `toMatchObject` compares only the fields that a row names.
 */
import type { ZoneMatch } from "../../../core/clients/zone-fights-client";
import type { ZoneGame } from "../../../core/zone-game-table";
import { type PlateWords, plateWords } from "./plate-words";

const NOW = Date.parse("2026-05-01T12:00:00Z");
/**
 * Positive for a time still to come, negative for one that has passed.
 */
const inMs = (ms: number) => new Date(NOW + ms).toISOString();

/**
 * The cast covers fields left out here, such as the ids.
 */
const match = (changes: Partial<ZoneMatch>) =>
  ({
    status: "live",
    sender_name: "Ana",
    recipient_name: "Ben",
    stake: 5,
    countdown_ends_at: "",
    live_at: inMs(-5000),
    go_at: "",
    called_shape: "",
    reveal_at: "",
    sender_points: 1,
    recipient_points: 0,
    ...changes,
  }) as ZoneMatch;

/**
 * Several rows sit right on a limit: at 2199 ms a fight still says it has started, at 2200 no
 * longer, and a `go_at` equal to now already means "Go". Seconds round up, so 1200 ms reads 2.
 */
const cases: [ZoneGame, Partial<ZoneMatch>, Partial<PlateWords>][] = [
  [
    "rps",
    { status: "countdown", countdown_ends_at: inMs(1200) },
    { label: "Starting. 2. Ana vs Ben", news: "Starting. Ana vs Ben", large: "2" },
  ],
  ["look", { live_at: inMs(-2199) }, { label: "The fight has started. Ana vs Ben" }],
  ["look", { live_at: inMs(-2200) }, { label: "Turn Me Off. Ana and Ben. 10 pulses" }],
  ["blink", { live_at: "", stake: 0 }, { label: "Blink Me. Ana and Ben. No pulse" }],
  ["draw", { go_at: inMs(2500) }, { label: "Wait. 3", large: "3", ask: "" }],
  ["draw", { go_at: inMs(0) }, { label: "Go. First open palm wins.", large: "Go", ask: "" }],
  ["hands", { go_at: inMs(-1) }, { label: "Go. First hands up wins.", ask: "Hands up" }],
  ["call", { go_at: inMs(900) }, { label: "Wait. 1", large: "1", ask: "" }],
  ["call", { go_at: inMs(0), called_shape: "rock" }, { label: "Go. Hold Fist.", ask: "Fist" }],
  ["statue", { go_at: inMs(0) }, { label: "Go. Hold the pose.", large: "Go", ask: "" }],
  ["rps", { reveal_at: inMs(1) }, { label: "First to 2. 1–0. Ana 1 · Ben 0", large: "1" }],
  ["rps", { reveal_at: inMs(0) }, { large: "1–0" }],
];

test.each(cases)("%s with %j says %j", (game, changes, words) =>
  expect(plateWords(match(changes), game, NOW)).toMatchObject(words),
);
