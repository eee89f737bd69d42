import { DEMO_ACCOUNTS } from "./accounts.seeds";
import { createServer } from "./app";
import type { Manners } from "./controls.types";
import { callerOf } from "./testing";

const [{ email: ASHA }, { email: LEO }] = DEMO_ACCOUNTS;
const FINDS = "/api/v1/finds";
const ME = "/api/v1/me";

function start(manners: Partial<Manners>) {
  const server = createServer();
  const { controls } = server;
  controls.behave(manners);
  const phoneOf = (email: string) => callerOf(server, controls.signIn(email));
  return { server, controls, phoneOf, call: phoneOf(ASHA) };
}

describe("reads that lag behind writes", () => {
  test("miss what was made, and show what was changed or deleted as it was", async () => {
    const { call, controls } = start({ lagMs: 3000 });
    const { id } = (await call("POST", FINDS, { text: "Ask Diya" })).body;
    const read = () => call("GET", `${FINDS}/${id}`);
    const isListed = async () =>
      (await call("GET", FINDS)).body.items.some((find: { id: string }) => find.id === id);

    expect([(await read()).status, await isListed()]).toEqual([404, false]);
    controls.advanceTime(3000);
    expect([(await read()).status, await isListed()]).toEqual([200, true]);

    const changed = await call("PATCH", `${FINDS}/${id}`, { note: "On Friday" });
    expect(changed.body.note).toBe("On Friday");
    expect((await read()).body.note).toBe("");
    controls.advanceTime(2000);
    expect((await call("DELETE", `${FINDS}/${id}`)).status).toBe(204);
    expect((await call("PATCH", `${FINDS}/${id}`, { note: "" })).status).toBe(404);
    controls.advanceTime(1000);
    expect([(await read()).body.note, await isListed()]).toEqual(["On Friday", true]);
    controls.advanceTime(2000);
    expect([(await read()).status, await isListed()]).toEqual([404, false]);
  });

  test("know a new account at once, and all that goes on by itself", async () => {
    const { phoneOf, controls } = start({ lagMs: 3000 });
    const someone = phoneOf("new@kiru.example");
    expect((await someone("PATCH", ME, { bio: "Hello" })).status).toBe(200);
    expect((await someone("GET", ME)).body.user.bio).toBe("");
    const id = controls.arrangeBattle(LEO, { startsIn: 60 });
    controls.advanceTime(61_000);
    expect((await someone("GET", `/api/v1/battlezone/battles/${id}/`)).body.fight.phase).not.toBe(
      "waiting",
    );
  });
});

test("a new device key is known to reads some time later, and all can be refused for a while", async () => {
  const { phoneOf, controls } = start({ keyLagMs: 500 });
  const call = phoneOf(LEO);
  expect((await call("PATCH", ME, {})).status).toBe(200);
  expect((await call("GET", ME)).status).toBe(401);
  controls.advanceTime(500);
  expect((await call("GET", ME)).status).toBe(200);

  controls.behave({ keysAwayMs: 5000 });
  expect((await call("PATCH", ME, {})).status).toBe(401);
  controls.advanceTime(5000);
  expect((await call("PATCH", ME, {})).status).toBe(200);
});

test("answers can come without what they needn't tell", async () => {
  const { server, phoneOf, call } = start({ leavesOut: true });
  const { id } = (await call("POST", FINDS, { text: "Ask Diya" })).body;
  await call("PATCH", `${FINDS}/${id}`, { note: "On Friday" });
  const { items, ...page } = (await call("GET", `${FINDS}?limit=100`)).body;
  expect(page).toEqual({});
  expect(items[0]).toMatchObject({ id, text: "Ask Diya" });
  expect(items[0]).not.toHaveProperty("note");
  expect(items[0].created_at).not.toMatch(/Z$/);
  expect((await call("GET", `${FINDS}/${id}`)).body.note).toBe("On Friday");

  expect((await call("GET", "/api/v1/persona/me")).status).toBe(200);
  expect((await phoneOf(LEO)("GET", "/api/v1/persona/me")).status).toBe(404);
  expect((await callerOf(server)("GET", "/api/v1/persona/me")).status).toBe(401);
});

test("reads can be refused each time, by their path", async () => {
  const { call, server } = start({});
  await callerOf(server)("POST", "/local/manners", {
    refuses: [{ path: "/api/v1/finds/rooms/s*", status: 403 }],
  });
  const search = () => call("GET", "/api/v1/finds/rooms/search?q=Hampi");
  for (const time of [1, 2, 3]) expect([time, (await search()).status]).toEqual([time, 403]);
  expect((await call("GET", "/api/v1/finds/rooms")).status).toBe(200);
  await callerOf(server)("POST", "/local/manners", {});
  expect((await search()).status).toBe(200);
});
