import { startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("however much is new, an update can be put off on a small phone", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  await page.setViewportSize({ width: 360, height: 640 });
  const whatsNew = "Replies come faster. ".repeat(100);
  // The first start may still be asking, and would take a single answer with it.
  const body = { versionCode: 2, whatsNew };
  server.answerNext({ path: "/download/version.json", body, times: 2 });
  await page.reload();

  const later = page.getByRole("button", { name: "I'll do it later" });
  await later.click();
  await later.waitFor({ state: "hidden" });
  expect(walk.complaints).toEqual([]);
});
