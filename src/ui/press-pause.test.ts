import { renderHook } from "@testing-library/react-native";
import { useRowPause } from "./press-pause";
import { pass } from "./testing";

test("after a row has gone the others rest for half a second, and after no other change", async () => {
  const { result, rerender } = renderHook(({ ids }: { ids: string[] }) => useRowPause(ids), {
    initialProps: { ids: ["a", "b", "c"] },
  });
  const show = async (...ids: string[]) => {
    await rerender({ ids });
    return result.current;
  };

  expect(await show("new", "c", "a", "b")).toBe(false);
  expect(await show("new", "c", "b")).toBe(true);
  await pass(400);
  expect(await show("c", "b")).toBe(true);
  await pass(400);
  expect(result.current).toBe(true);
  await pass(100);
  expect(result.current).toBe(false);
});
