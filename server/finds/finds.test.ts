/*
 * Tests the finds API from outside, through requests made as several signed-in users. Each test
 * calls startWithPhones for itself, and those about reading a link move the clock by hand, since
 * an analysis runs on timers. The first half covers listing, filtering, reading and moving; the
 * second covers who may see a find, what keeping a copy does, how shelves change and which
 * thumbnail is served. Several tests lean on the seeded libraries, so a change to the seeds can
 * break them.
 */
import { MINUTE, SECOND } from "../clock";
import { type Phone, startWithPhones } from "../testing-phones";

interface Sent {
  id: string;
  title: string;
  note: string;
  category: string;
  mine: boolean;
  created_at: string;
  analysis: { status: string };
}

const FINDS = "/api/v1/finds";

/**
 * Gives the first page of matches only, which is enough for picking out a known find.
 */
async function search(phone: Phone, words: string): Promise<Sent[]> {
  return (await phone("GET", `${FINDS}?q=${encodeURIComponent(words)}`)).body.items;
}

/**
 * Throws when nothing matches, so that a changed seed shows up by its words and not as an
 * undefined id further on.
 */
async function firstOf(phone: Phone, words: string): Promise<Sent> {
  const [find] = await search(phone, words);
  if (!find) throw new Error(`Nobody saved ${words}`);
  return find;
}

test("the whole library comes page by page, with all shelves on each", async () => {
  const { asha } = startWithPhones();
  const seen: Sent[] = [];
  // The empty string asks for the first page without a cursor; null in next_cursor ends the loop.
  for (let before: string | null = ""; before !== null; ) {
    const { body } = await asha("GET", `${FINDS}${before && `?before=${before}`}`);
    seen.push(...body.items);
    before = body.next_cursor;
    const counts: number[] = body.shelves.map(({ count }: { count: number }) => count);
    // The counts add up to the whole library on every page, not to the 20 items of that page.
    expect(counts.reduce((sum, count) => sum + count)).toBe(body.total);
  }
  // More than one page's worth, otherwise the cursor would go untested.
  expect(seen.length).toBeGreaterThan(20);
  // A find that came on two pages would make the set smaller than the list.
  expect(new Set(seen.map(({ id }) => id)).size).toBe(seen.length);
  const times = seen.map(({ created_at }) => created_at);
  expect(times).toEqual([...times].sort().reverse());
  // The clock stands still here, so the unread seed is still pending, while the others were
  // finished when the library was made. A link with "partial" in it accounts for the third status.
  const statuses = new Set(seen.map(({ analysis }) => analysis.status));
  expect(statuses).toEqual(new Set(["pending", "ready", "partial"]));
});

// The %23 is an encoded #; a bare one would start the fragment of the URL and not reach the
// server.
test.each([
  ["category=Places", ({ category }: Sent) => category === "Places"],
  ["hashtag=%23PictureBooks", ({ title }: Sent) => /picture books|red pen/i.test(title)],
  ["q=FERN", (find: Sent) => /fern/i.test(JSON.stringify(find))],
])("the list can be asked for %s only", async (query, isMeant) => {
  const { items } = (await startWithPhones().asha("GET", `${FINDS}?${query}`)).body;
  // Without this, an empty answer would pass the next check.
  expect(items.length).toBeGreaterThan(0);
  expect(items.filter((find: Sent) => !isMeant(find))).toEqual([]);
});

// The words in the links steer the outcome. At 5 seconds an ordinary link is done, but one with
// "slow" is still running with no title and on Other, and is ready at 30. A partial reading still
// brings title and shelf, whereas "fail" and "empty" end before anything is learnt. The first link
// is matched to a known source although ?igsh=1 was added to it.
test.each([
  ["https://www.instagram.com/reel/monsoon-walk/?igsh=1", 5, "ready", /Basavanagudi/, "Places"],
  ["https://my.example/pepper-pasta-recipe", 5, "ready", /^Pepper pasta recipe$/, "Recipes"],
  ["https://my.example/a-slow-book", 5, "running", /^$/, "Other"],
  ["https://my.example/a-slow-book", 30, "ready", /^A slow book$/, "Read"],
  ["https://my.example/partial-recipe", 5, "partial", /^Partial recipe$/, "Recipes"],
  ["https://my.example/failed-recipe", 5, "failed", /^$/, "Other"],
  ["https://my.example/empty-recipe", 5, "ready", /^$/, "Other"],
])("%s is read after %i seconds: %s", async (url, seconds, status, title, category) => {
  const { leo, controls } = startWithPhones();
  const { id, analysis } = (await leo("POST", FINDS, { url, source_app: "kiru" })).body;
  expect(analysis.status).toBe("pending");
  // Two seconds lie between the first timer at 1, which sets "running", and the earliest finish at
  // 5.
  controls.advanceTime(2 * SECOND);
  expect((await leo("GET", `${FINDS}/${id}`)).body.analysis.status).toBe("running");

  // Lands exactly on the given second, so a timer that is due at that moment must have run.
  controls.advanceTime((seconds - 2) * SECOND);
  const find = (await leo("GET", `${FINDS}/${id}`)).body;
  expect(find).toMatchObject({ analysis: { status }, category, topic: category });
  expect(find.title).toMatch(title);
});

test("a link that comes within a text is read like any other", async () => {
  const { leo, controls } = startWithPhones();
  // The full stop at the end belongs to the sentence, and linkIn has to cut it off.
  const text = "Try this: https://my.example/pepper-pasta-recipe.";
  const { id } = (await leo("POST", FINDS, { url: "", text })).body;
  controls.advanceTime(MINUTE);
  expect((await leo("GET", `${FINDS}/${id}`)).body).toMatchObject({
    url: "https://my.example/pepper-pasta-recipe",
    category: "Recipes",
  });
});

// The reading alone would choose Recipes. Other is the harder case: a new find already stands
// there by default, yet the move must be accepted and must hold.
test.each([
  ["Sunday", " sunday "],
  ["Other", "other"],
])("a find that is moved to %s while it is read stays there", async (shelf, spelledAnew) => {
  const { leo, controls } = startWithPhones();
  const { id } = (await leo("POST", FINDS, { url: "https://my.example/bread-recipe" })).body;
  await leo("POST", `${FINDS}/${id}/move`, { shelf });
  controls.advanceTime(MINUTE);
  const find = (await leo("GET", `${FINDS}/${id}`)).body;
  expect(find).toMatchObject({ title: "Bread recipe", category: shelf });

  // Now the find is filed, so the same shelf is refused, even when spelt with other capitals or
  // spaces.
  const again = await leo("POST", `${FINDS}/${id}/move`, { shelf: spelledAnew });
  expect(again.body.detail).toContain("already on that collection");
});

describe("a find is read by a friend", () => {
  const shelf_name = "The fern book";
  test.each([
    ["not before something is done for it", [], 404, ""],
    ["when it is shared", ["/friend-shares", { user_id: "zoya" }], 200, "Read"],
    [
      "when its shelf is shared",
      ["/friend-shares", { user_id: "zoya", shelf_name }],
      200,
      shelf_name,
    ],
    [
      "when friends may see its shelf",
      ["/shelves/friend-visibility", { shelf_name, visible: true }],
      200,
      shelf_name,
    ],
    ["when it stands in a common room", ["/rooms/sunday-kitchen/posts", {}], 200, "Read"],
  ] as const)("%s", async (_, [path, body], status, category) => {
    const { asha, zoya, leo } = startWithPhones();
    const { id, note } = await firstOf(asha, "Why ferns have no flowers");
    // The seed needs a note, or the empty one that Zoya gets below would prove nothing.
    expect(note).not.toBe("");
    if (path) {
      // Sharing a shelf names the shelf; the other ways need the id of the find.
      const find = "shelf_name" in body ? {} : { find_id: id };
      expect((await asha("POST", `${FINDS}${path}`, { ...body, ...find })).status).toBeLessThan(
        300,
      );
    }

    const answer = await zoya("GET", `${FINDS}/${id}`);
    expect(answer.status).toBe(status);
    if (status === 200) {
      // Its owner's name for the shelf is for those who were shown the shelf.
      expect(answer.body).toMatchObject({ mine: false, note: "", category });
      // The copy lands on the shelf name that Zoya was shown: Read when she got the find alone,
      // the owner's name when she got the shelf.
      const copy = (await zoya("POST", `${FINDS}/${id}/keep`)).body;
      expect(copy).toMatchObject({ mine: true, note: "", category });
    }
    // Being able to read a find gives no right to change it, and the answer is 404 as for one that
    // doesn't exist.
    expect((await zoya("PATCH", `${FINDS}/${id}`, { note: "Mine now" })).status).toBe(404);
    expect((await leo("GET", `${FINDS}/${id}`)).status).toBe(404);
  });
});

test.each([
  ["its shelf is shared with a friend", "/friend-shares", { user_id: "zoya" }],
  ["friends may see its shelf", "/shelves/friend-visibility", { visible: true }],
])("a find isn't only its owner's to see once %s", async (_, path, body) => {
  const { asha } = startWithPhones();
  const { id, category } = await firstOf(asha, "Why ferns have no flowers");
  // Asks again at each call, because published_at has to follow the shares.
  const isPublished = async () => (await asha("GET", `${FINDS}/${id}`)).body.published_at !== null;
  expect(await isPublished()).toBe(false);
  await asha("POST", `${FINDS}${path}`, { ...body, shelf_name: category });
  expect(await isPublished()).toBe(true);
  await asha("DELETE", "/api/v1/friends/zoya");
  // Ending the friendship takes away a share made to that friend. For a shelf open to friends in
  // general nothing is claimed here.
  if ("user_id" in body) expect(await isPublished()).toBe(false);
});

test("a find counts as published while a room holds it", async () => {
  const { asha } = startWithPhones();
  const { id } = await firstOf(asha, "Paint the studio door");
  const isPublished = async () => (await asha("GET", `${FINDS}/${id}`)).body.published_at !== null;
  expect(await isPublished()).toBe(false);
  // The id of the post, not of the find, is what takes it out of the room again.
  const post = await asha("POST", `${FINDS}/rooms/sunday-kitchen/posts`, { find_id: id });
  expect(await isPublished()).toBe(true);
  await asha("DELETE", `${FINDS}/rooms/posts/${post.body.id}`);
  expect(await isPublished()).toBe(false);
});

test("a shared shelf is kept once, however often the button is pressed", async () => {
  const { asha } = startWithPhones();
  const shares = async () => (await asha("GET", `${FINDS}/friend-shares`)).body;
  const total = async () => (await asha("GET", FINDS)).body.total;
  const [{ id }] = (await shares()).filter(({ kind }: { kind: string }) => kind === "shelf");
  // Counted before keeping, since the shelf share is gone from the list afterwards.
  const inside = (await asha("GET", `${FINDS}/friend-shares/${id}/finds`)).body.length;
  const before = await total();

  // The second press must succeed as well, and add nothing.
  for (let press = 0; press < 2; press++) {
    expect((await asha("POST", `${FINDS}/friend-shares/${id}/keep`)).status).toBe(204);
  }
  expect(await total()).toBe(before + inside);
  expect(await shares()).toHaveLength(1);
});

test("a shared find that was kept from its own page isn't offered again", async () => {
  const { asha } = startWithPhones();
  const shares = async () => (await asha("GET", `${FINDS}/friend-shares`)).body;
  const [{ find_id }] = (await shares()).filter(({ kind }: { kind: string }) => kind === "find");
  // This is the route of the find itself, not of the share, so it has to settle the share too.
  await asha("POST", `${FINDS}/${find_id}/keep`);
  expect(await shares()).toMatchObject([{ kind: "shelf" }]);
});

test("shelves are renamed and removed with all that is on them", async () => {
  const { asha } = startWithPhones();
  const onShelf = async (name: string) =>
    (await asha("GET", `${FINDS}?category=${encodeURIComponent(name)}`)).body.total;
  const count = await onShelf("Recipes");
  const rename = (new_name: string) =>
    asha("PATCH", `${FINDS}/shelves`, { name: "Recipes", new_name });

  // Names are compared without regard to capitals, so "places" clashes with Places.
  expect((await rename("places")).body.detail).toMatch(/already have a shelf called Places/);
  expect((await rename("Kitchen")).status).toBe(200);
  expect([await onShelf("Recipes"), await onShelf("Kitchen")]).toEqual([0, count]);

  await asha("DELETE", `${FINDS}/shelves?name=Kitchen`);
  expect(await onShelf("Kitchen")).toBe(0);
  const { shelves } = (await asha("GET", FINDS)).body;
  expect(shelves.map(({ category }: Sent) => category)).not.toContain("Kitchen");
});

test("friends who saw a shelf don't see another that is made under its name later", async () => {
  const { asha, zoya } = startWithPhones();
  const shelf = "Recipes";
  await asha("POST", `${FINDS}/friend-shares`, { user_id: "zoya", shelf_name: shelf });
  await asha("DELETE", `${FINDS}/shelves?name=${shelf}`);

  const { id } = (await asha("POST", FINDS, { text: "Soup for one" })).body;
  // Makes a shelf of the old name anew; the share from before its removal must not come back to
  // life with it.
  await asha("POST", `${FINDS}/${id}/move`, { shelf });
  expect((await zoya("GET", `${FINDS}/${id}`)).status).toBe(404);
});

// The photo's first characters mark it as a PNG. The link has a picture only once it was read,
// hence the minute that passes below, and a plain note has none at all.
test.each([
  ["a photo that came along", { image_b64: "iVBORw0KGgoAAAAN" }, 200, "image/png"],
  ["what the link shows", { url: "https://my.example/bread-recipe" }, 200, "image/png"],
  ["nothing", { text: "Buy stamps" }, 404, "application/json"],
])("the thumbnail is %s", async (_, body, status, type) => {
  const { server, controls, leo } = startWithPhones();
  const { id } = (await leo("POST", FINDS, body)).body;
  controls.advanceTime(MINUTE);
  const headers = { Authorization: `Bearer ${controls.signIn("leo@kiru.example")}` };
  // Goes straight to the server with its own token, as the Content-Type header is checked along
  // with the status.
  const address = `http://kiru.example${FINDS}/${id}/thumbnail`;
  const answer = await server.fetch(new Request(address, { headers }));
  expect([answer.status, answer.headers.get("Content-Type")]).toEqual([status, type]);
});
