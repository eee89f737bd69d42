/*
 * Checks how names from outside become practice kinds: those of home's games, and those the server
 * sends.
 */
import { startServer } from "../../../services/testing";
import { loadPracticeDesk } from "./practice-client";
import { practiceKindForGame } from "./practice-kinds";

// Home's name for a lift can differ from the kind: "knees" opens high_knees, while "high_knees"
// itself opens nothing. Lunges aren't offered, so they give null.
test.each([
  ["knees", "high_knees"],
  ["look", "look"],
  ["lunge", null],
  ["high_knees", null],
])("the game %s of home opens %s", (game, kind) => {
  expect(practiceKindForGame(game)).toBe(kind);
});

test("what can't be practised reads as squats, and only what is offered adds up", async () => {
  const { session, controls } = startServer();
  const sent = ["push_ups", "burpee", "lunge", "look"];
  controls.answerNext({
    path: "/api/v1/battlezone/fighters/practice/",
    status: 200,
    body: {
      totals: [
        { fight_type: "lunge", total: 9 },
        { fight_type: "jack", total: 4 },
        { fight_type: "jack", total: 5 },
      ],
      sessions: sent.map((fight_type, id) => ({ id: id + 1, fight_type })),
    },
  });
  const { sessions, totals } = await loadPracticeDesk(session);
  expect(sessions.map(({ fight_type }) => fight_type)).toEqual(["squat", "squat", "lunge", "look"]);
  // Lunges are dropped with their 9, the first of the two entries for jacks counts, and lifts that
  // weren't sent get 0.
  expect(totals).toEqual([
    { fight_type: "squat", total: 0 },
    { fight_type: "jack", total: 4 },
    { fight_type: "high_knees", total: 0 },
  ]);
});
