import { SECOND } from "../clock";
import { startWithPhones } from "../testing-phones";

test("analyses come page by page, and the one under way ends", async () => {
  const { asha, controls } = startWithPhones();
  const first = (await asha("GET", "/api/v1/analyzer")).body;
  expect(first.items[0].status).toBe("running");
  const next = (await asha("GET", `/api/v1/analyzer?before=${first.next_cursor}`)).body;
  const ids = [...first.items, ...next.items].map(({ id }: { id: string }) => id);
  expect(new Set(ids).size).toBe(ids.length);
  expect(first.total).toBeGreaterThan(ids.length);

  controls.advanceTime(10 * SECOND);
  expect((await asha("GET", "/api/v1/analyzer")).body.items[0].status).toBe("ready");
});
