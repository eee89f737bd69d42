import { dice, walkSeeds } from "../services/testing";
import { leadBy } from "./server-clock";

const MINUTE = 60_000;

test.each([
  ["agrees with the answer", 0, { told: 0, step: 1000, askedAt: 300, heardAt: 500 }, 0],
  ["is behind", 0, { told: 5 * MINUTE, step: 1, askedAt: 0, heardAt: 80 }, 5 * MINUTE - 80],
  ["is ahead", 0, { told: -5 * MINUTE, step: 1, askedAt: 0, heardAt: 80 }, 1 - 5 * MINUTE],
  ["was known before a slow answer", 700, { told: 900, step: 1, askedAt: 0, heardAt: 9000 }, 700],
  ["is told nothing", 700, { told: Number.NaN, step: 1, askedAt: 0, heardAt: 80 }, 700],
  ["was set back meanwhile", 700, { told: 0, step: 1, askedAt: MINUTE, heardAt: 0 }, 700],
])("a phone's clock that %s", (_, known, time, lead) => expect(leadBy(known, time)).toBe(lead));

test.each(walkSeeds())("whole seconds and slow answers soon tell the clock (%i)", (seed) => {
  const roll = dice(seed);
  const truth = (roll() - 0.5) * 10 * MINUTE;
  let lead = 0;
  let now = 0;
  for (let answer = 0; answer < 60; answer++) {
    const askedAt = now + roll() * 1000;
    const written = askedAt + roll() * 100;
    now = written + roll() ** 4 * 8000;
    const told = Math.floor((written + truth) / 1000) * 1000;
    lead = leadBy(lead, { told, step: 1000, askedAt, heardAt: now });
  }
  expect(Math.abs(lead - truth)).toBeLessThan(500);
});
