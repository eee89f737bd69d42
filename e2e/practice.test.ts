import { comeHome, eventually, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("a game of home is practised alone and left for home, or for a fight that is called", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const leave = button("Leave practice").first();
  const called = (end: string) => server.requests().filter(({ path }) => path.endsWith(end)).length;

  await comeHome(page, "asha@kiru.example");
  await page.evaluate(() => window.__kiru.playForCamera("Squats"));

  await button("Try Squats").click();
  await button("Don't show again").click();
  await page.getByLabel(/^[2-9] squats\./).waitFor();
  expect(await page.evaluate(() => window.__kiru.battleZone().spoken.slice(0, 3))).toEqual([
    "Ready.",
    "1",
    "2",
  ]);
  await leave.click();
  await leave.waitFor({ state: "detached" });
  await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
  expect(called("/leave/")).toBe(1);
  expect(called("/squat/")).toBeGreaterThan(1);

  await button("Try Squats").click();
  await page.getByLabel(/^[1-9] squats?\./).waitFor();
  const fight = server.arrangeBattle("asha@kiru.example", { startsIn: 600 });
  await page.evaluate((id) => window.__kiru.openLink(`kiru://zone/fights/${id}`), fight);
  await button("Leave this battle").first().waitFor();
  await leave.waitFor({ state: "detached" });
  await eventually(async () => expect(called(`${fight}/join/`)).toBe(1));
  expect(walk.complaints).toEqual([]);
});
