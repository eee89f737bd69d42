import { startServer } from "../testing";
import { createFind, listAllFinds } from "./finds-client";

test("a server that gives no pages so large is asked for one once", async () => {
  const { session, controls } = startServer();
  // More than one of its own pages.
  for (let at = 0; at < 30; at++) await createFind(session, { url: `https://tea.example/${at}` });
  const idsOfAll = async () => (await listAllFinds(session)).map(({ id }) => id);
  const all = await idsOfAll();
  const before = controls.requests().length;
  controls.answerNext({ path: "/api/v1/finds", method: "GET", status: 422 });
  expect(await idsOfAll()).toEqual(all);
  const asked = controls.requests().slice(before);
  expect(asked.length).toBeGreaterThan(2);
  expect(asked.filter(({ query }) => "limit" in query)).toHaveLength(1);
});
