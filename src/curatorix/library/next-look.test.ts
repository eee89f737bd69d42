import { renderHook } from "@testing-library/react-native";
import { startServer } from "../../services/testing";
import { pass } from "../../ui/testing";
import { nextLookMs } from "./next-look";
import { useCollections } from "./use-collections";

test.each([
  [0, 2500],
  [19_999, 2500],
  [20_000, 5000],
  [45_000, 10_000],
  [3_600_000, 640_000],
])("after %i ms the next look comes in %i ms", (readFor, pause) => {
  expect(nextLookMs(readFor)).toBe(pause);
});

test("a save whose analysis never comes is asked about less and less", async () => {
  const { session, controls } = startServer();
  const body = { items: [{ id: "lost", title: "Lost" }], shelves: [] };
  controls.answerNext({ path: "/api/v1/finds", body, times: 999 });
  renderHook(() => useCollections(session));
  await pass(20_000);
  const asked = () => controls.requests().length;
  expect(asked()).toBeGreaterThan(7);
  const before = asked();
  for (let minutes = 0; minutes < 60; minutes += 1) await pass(60_000);
  expect(asked() - before).toBeLessThan(40);
});
