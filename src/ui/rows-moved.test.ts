import { renderHook } from "@testing-library/react-native";
import { haveMoved, useRowsMoved } from "./rows-moved";
import { pass } from "./testing";

test.each<[string, string, boolean]>([
  ["a b c", "a b c d", false],
  ["", "a b", false],
  ["a b c", "a c", true],
  ["a b c", "a b", true],
  ["a b c", "new a b c", true],
  ["a b c", "b c a", true],
])("rows %j, then %j: moved is %s", (before, now, moved) => {
  const ids = (text: string) => text.split(" ").filter(Boolean);
  expect(haveMoved(ids(before), ids(now))).toBe(moved);
});

test("rows rest for half a second after the last move", async () => {
  const { result, rerender } = renderHook(({ ids }: { ids: string[] }) => useRowsMoved(ids), {
    initialProps: { ids: ["a", "b", "c"] },
  });
  const show = async (...ids: string[]) => {
    await rerender({ ids });
    return result.current;
  };

  expect(await show("a", "b", "c", "d")).toBe(false);
  expect(await show("a", "c", "d")).toBe(true);
  await pass(400);
  expect(await show("c", "d")).toBe(true);
  await pass(400);
  expect(result.current).toBe(true);
  await pass(100);
  expect(result.current).toBe(false);
});
