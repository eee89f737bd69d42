import { render, screen } from "@testing-library/react-native";
import type { Battle, BattleFight } from "../../core/clients/battles-client";
import { ResultBlock } from "./ResultBlock";

const show = (fight: Partial<BattleFight>) =>
  render(
    <ResultBlock
      battle={
        {
          challenger_id: "1",
          challenger_name: "Ana",
          opponent_id: "2",
          opponent_name: "Ben",
          fight: {
            you_side: "",
            challenger_count: 4,
            opponent_count: 6,
            you_raised: 0,
            your_diamonds: 0,
            result: "win",
            reason: "clock",
            winner_id: "2",
            winner_name: "Ben",
            ...fight,
          },
        } as Battle
      }
    />,
  );

test.each([
  ["who only watched", 0, 0, null],
  ["who raised volts on the loser", 5, 0, "You receive 0 volts."],
  ["who gets a single one", 0, 1, "You receive 1 volt."],
  ["who raised volts on the winner", 5, 9, "You receive 9 volts."],
])("what %s gets", (_, you_raised, your_diamonds, line) => {
  show({ you_raised, your_diamonds });
  expect(screen.queryByText(/^You receive/)?.props.children ?? null).toBe(line);
});

test("a fighter finds the own count, and why the other lost it", () => {
  show({ you_side: "opponent", reason: "leave" });
  expect(screen.getByRole("heading", { name: "Ben wins" })).toBeOnTheScreen();
  expect(screen.getByLabelText("Ben (You)")).toBeOnTheScreen();
  expect(screen.getByText("Ana")).toBeOnTheScreen();
  expect(screen.getByText("Ana left.")).toBeOnTheScreen();
});
