/*
 * Tests fighters and their communities through the HTTP routes, as the app and the staff call
 * them. Each test starts its own server with `startWithPhones` and acts as one or more of its
 * callers. The tests lean on the seeds: Asha is a fighter, Zoya has an unverified request, Leo has
 * none, and Arjun's community has 72 posts and 45 members.
 */
import { callerOf } from "../testing";
import { startWithPhones } from "../testing-phones";

const FIGHTERS = "/api/v1/battlezone/fighters/";

const idsOf = (list: { id: number }[]) => list.map(({ id }) => id);

test("who applies is a fighter at once", async () => {
  const { leo, asha, zoya } = startWithPhones();
  const mine = `${FIGHTERS}requests/mine/`;
  expect((await leo("GET", mine)).status).toBe(404);
  expect((await zoya("GET", mine)).body.squat_verified).toBe(false);
  expect((await asha("GET", mine)).body.squat_verified).toBe(true);

  await leo("POST", `${FIGHTERS}requests/`, { name: "Leo Park", email: "leo@kiru.example" });
  expect((await leo("GET", mine)).body.squat_verified).toBe(true);
  // The roster appends whoever is admitted, so the newcomer is the last one.
  const newest = (await asha("GET", FIGHTERS)).body.at(-1);
  // Leo gave an email when he applied, but the list shows it as empty to others.
  expect(newest).toMatchObject({ name: "Leo Park", email: "", fights: 0, is_you: false });
  expect((await asha("POST", `${FIGHTERS}${newest.user_id}/follow/`)).body.you_follow).toBe(true);
});

test("a fighter who takes another name has it in their fights too", async () => {
  const { controls, asha, zoya } = startWithPhones();
  const id = controls.arrangeBattle("asha@kiru.example", {});
  // The fight was arranged under the old name, so this shows that the name is looked up when the
  // fight is read.
  await asha("PATCH", "/api/v1/me", { display_name: "Asha M" });
  const fight = (await zoya("GET", `/api/v1/battlezone/battles/${id}/`)).body;
  expect(fight.challenger_name).toBe("Asha M");
});

test("the staff alone verify a lift, and squats make a fighter", async () => {
  const { server, controls, asha, zoya } = startWithPhones();
  const at = "/api/v1/ops/battlezone/fighters/requests/";
  const staff = callerOf(server, controls.staffKey());
  expect((await asha("GET", at)).status).toBe(403);
  // The key of the staff stands for no account, so the routes of the app don't take it.
  expect((await staff("GET", FIGHTERS)).status).toBe(401);

  const waiting = (await staff("GET", at)).body;
  const { id } = waiting.find(({ name }: { name: string }) => name.startsWith("Zoya"));
  const verify = `${at}${id}/verify/`;
  expect((await zoya("POST", verify, { fight_type: "squat" })).status).toBe(403);
  expect((await staff("POST", verify, { fight_type: "lunge" })).status).toBe(400);
  expect((await staff("POST", verify, { fight_type: "squat" })).body.squat_verified).toBe(true);
  expect((await asha("GET", FIGHTERS)).body.at(-1).name).toMatch(/^Zoya/);
  // Jacks were the last unverified lift of this request, so it drops out of the list of those
  // waiting.
  await staff("POST", verify, { fight_type: "jack" });
  expect((await staff("GET", at)).body).toHaveLength(waiting.length - 1);
});

test("a community is read page by page, by those who have joined", async () => {
  const { asha, leo } = startWithPhones();
  const at = `${FIGHTERS}arjun/community/`;
  const first = (await asha("GET", at)).body;
  // The first post of a page is its oldest, so its id is the bound for the page before it.
  const second = (await asha("GET", `${at}?before_id=${first.posts[0].id}`)).body;
  const third = (await asha("GET", `${at}?before_id=${second.posts[0].id}`)).body;
  const posts = [third, second, first].flatMap((page) => idsOf(page.posts));
  // Two full pages of 30 and a last one of 12 make 72, and the set proves that no post came twice.
  expect([third.posts.length, new Set(posts).size]).toEqual([12, 72]);
  expect(posts).toEqual([...posts].sort((one, other) => one - other));

  const members = idsOf(first.members);
  // The page itself brings 20 members; the next requests bring 20, 5 and none, which makes 45.
  // Each page is added to `members`, so its last id is the bound for the next request.
  for (const expected of [20, 5, 0]) {
    const next = (await asha("GET", `${at}members/?before_id=${members.at(-1)}`)).body;
    expect(next).toHaveLength(expected);
    members.push(...idsOf(next));
  }
  expect(new Set(members).size).toBe(45);

  expect((await leo("GET", at)).body).toMatchObject({ you_joined: false, posts: [] });
  expect((await leo("POST", at, { text: "Hello" })).status).toBe(403);
  expect((await leo("POST", `${at}join/`)).body.posts).toHaveLength(30);
  // Leo has joined and can read by now, but he doesn't follow Arjun yet, so writing is still
  // refused.
  expect((await leo("POST", at, { text: "Hello" })).status).toBe(403);
  await leo("POST", `${FIGHTERS}arjun/follow/`);
  expect((await leo("POST", at, { text: "Hello" })).body.posts.at(-1)).toMatchObject({
    text: "Hello",
    mine: true,
  });
});

test("a reaction is given and taken back by the same press", async () => {
  const { asha } = startWithPhones();
  const at = `${FIGHTERS}asha/community/`;
  // Asha reacts in her own community, where she needs no membership. The seeded post has no fire
  // yet, so the count goes from 0 to 1 and back.
  const { id } = (await asha("GET", at)).body.posts[0];
  const react = async () => (await asha("POST", `${at}${id}/react/`, { kind: "fire" })).body;
  const fires = ({ reactions }: { reactions: { kind: string }[] }) =>
    reactions.find(({ kind }) => kind === "fire");
  expect(fires(await react())).toEqual({ kind: "fire", count: 1, mine: true });
  expect(fires(await react())).toEqual({ kind: "fire", count: 0, mine: false });
});
