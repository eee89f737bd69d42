import { orderedReactions, type PostReaction, toggleReaction } from "./reactions";

const fire = (count: number, mine: boolean): PostReaction => ({ kind: "fire", count, mine });
const laugh: PostReaction = { kind: "laugh", count: 2, mine: false };

test("reactions keep one order, whatever comes, each kind once", () => {
  const sent = [laugh, { ...laugh, kind: "poop" }, fire(0, false), fire(3, true), fire(9, false)];
  expect(orderedReactions(sent)).toEqual([fire(3, true), laugh]);
});

test.each([
  ["a first one", [laugh], [fire(1, true), laugh]],
  ["one more", [fire(3, false), laugh], [fire(4, true), laugh]],
  ["one less", [laugh, fire(3, true)], [fire(2, false), laugh]],
  ["the last one less", [fire(1, true), laugh], [laugh]],
])("a press gives %s", (_, reactions, toggled) =>
  expect(toggleReaction({ reactions }, "fire")).toEqual(toggled),
);
