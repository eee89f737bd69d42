/*
 * Checks which plate stands left and right for a watcher and for either fighter, and that a
 * fighter's own plate shows the phone's 9 reps instead of the server's 4 or 7.
 */
import type { Battle, BattleFight } from "../../core/clients/battles-client";
import { scorePlates } from "./score-plates";

const battle = (you_side: string) =>
  ({
    challenger_name: "Ana",
    opponent_name: "Ben",
    fight: { you_side, challenger_count: 4, opponent_count: 7 } as BattleFight,
  }) as Battle;

const ana = { name: "Ana", count: 4, you: false };
const ben = { name: "Ben", count: 7, you: false };
const you = { name: "You", count: 9, you: true };

test.each([
  ["", ana, ben],
  ["challenger", you, ben],
  ["opponent", you, ana],
])("the board of side %j", (side, left, right) => {
  expect(scorePlates(battle(side), 9)).toEqual({ left, right });
});
