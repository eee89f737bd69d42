import { renderHook } from "@testing-library/react-native";
import type { Session } from "../services/http/session";
import { startServer } from "../services/testing";
import { pass } from "../ui/testing";
import { useFind } from "./detail/use-find";
import { useSharedFind } from "./landing/use-shared-find";
import { useCollections } from "./library/use-collections";
import { nextLookMs } from "./reading-looks";

test.each([
  [0, 2500],
  [39_999, 2500],
  [40_000, 5000],
  [90_000, 10_000],
  [3_600_000, 320_000],
])("after %i ms the next look comes in %i ms", (readFor, pause) => {
  expect(nextLookMs(readFor, 2500)).toBe(pause);
});

const LOST = { id: "lost", title: "Lost", analysis: { status: "pending", meta: {} } };

test.each([
  ["the library", { items: [LOST], shelves: [] }, useCollections],
  ["its page", LOST, (session: Session) => useFind(session, "lost")],
  ["its card", LOST, (session: Session) => useSharedFind(session, "lost")],
])("a save whose analysis never comes is asked for less and less by %s", async (_, body, use) => {
  const { session, controls } = startServer();
  for (const path of ["", "/lost", "/lost/enrich"]) {
    controls.answerNext({ path: `/api/v1/finds${path}`, body, times: 9999 });
  }
  renderHook(() => use(session));
  await pass(20_000);
  const asked = () => controls.requests().length;
  expect(asked()).toBeGreaterThan(7);
  const passHour = async () => {
    for (let minutes = 0; minutes < 60; minutes += 1) await pass(60_000);
  };
  await passHour();
  const before = asked();
  await passHour();
  expect(asked() - before).toBeLessThan(40);
});
