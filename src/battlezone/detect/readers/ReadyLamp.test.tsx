import { act, render, screen } from "@testing-library/react-native";
import { pass } from "../../../ui/testing";
import { ReadyLamp } from "./ReadyLamp";
import { createSight } from "./sight";

const GOOD = { size: 0.5, steady: 0.5, light: 1 };
const FAR = { size: 0.1, steady: 0.5, light: 1 };

test("the lamp follows a picture that stays good, not one that is good for a moment", async () => {
  const sight = createSight();
  render(<ReadyLamp sight={sight} />);
  expect(screen.queryByRole("status")).toBeNull();
  /** Six frames a second, which come to rest on these levels. */
  const see = async (levels: typeof GOOD, seconds: number) => {
    for (let frame = 0; frame < seconds * 6; frame++) {
      act(() => sight.change({ levels: { ...levels } }));
      await pass(1000 / 6);
    }
  };
  await see(FAR, 2);
  expect(screen.getByRole("status")).toHaveAccessibleName("Distance weak. Light good. Frame good");
  await see(GOOD, 1.5);
  expect(screen.getByRole("status")).not.toHaveAccessibleName("Ready");
  await see(FAR, 2.5);
  expect(screen.getByRole("status")).not.toHaveAccessibleName("Ready");

  await see(GOOD, 1);
  await pass(2000);
  expect(screen.getByRole("status")).toHaveAccessibleName("Ready");
  await see(FAR, 1);
  expect(screen.getByRole("status")).toHaveAccessibleName("Ready");
  await pass(2000);
  expect(screen.getByRole("status")).not.toHaveAccessibleName("Ready");
});
