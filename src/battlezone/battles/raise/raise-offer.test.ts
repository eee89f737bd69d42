import type { Battle, BattleFight } from "../../core/clients/battles-client";
import { raiseOffer } from "./raise-offer";

const offer = (fight: Partial<BattleFight>) => {
  const { toRaiseOn, toFollow, isStranger } = raiseOffer({
    challenger_id: "ana",
    opponent_id: "ben",
    fight: { phase: "live", raising_open: true, you_side: "", ...fight } as BattleFight,
  } as Battle);
  return [toRaiseOn.map(({ id }) => id).join(), toFollow.map(({ id }) => id).join(), isStranger];
};

test.each<[string, Partial<BattleFight>, ...unknown[]]>([
  ["a stranger", {}, "", "ana,ben", true],
  ["a follower of one", { you_follow_opponent: true }, "ben", "ana", false],
  ["a fighter", { you_side: "challenger" }, "", "ben", true],
  ["who comes early", { phase: "check", you_follow_opponent: true }, "", "ana", false],
  ["who comes late", { phase: "settled", raising_open: false }, "", "", false],
])("%s can raise volts, can follow, is told why not", (_, fight, ...expected) => {
  expect(offer(fight)).toEqual(expected);
});
