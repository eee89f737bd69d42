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

const statesOf = ({ analysis }: { analysis: { stages: { id: string; status: string }[] } }) =>
  analysis.stages.map(({ id, status }) => `${id} ${status}`);

test("a link is read stage by stage, and ends in advice for that very post", async () => {
  const { asha, controls } = startWithPhones();
  const url = "https://www.instagram.com/reel/ragi-dosa-ten-minutes/";
  const started = (await asha("POST", "/api/v1/analyzer", { url })).body;
  expect(started.analysis).toMatchObject({ status: "pending", stages: [] });

  const path = `/api/v1/analyzer/${started.id}`;
  controls.advanceTime(3 * SECOND);
  const half = (await asha("GET", path)).body;
  expect(statesOf(half)).toEqual(["ingest done", "read running"]);

  controls.advanceTime(10 * SECOND);
  const { status, payload } = (await asha("GET", path)).body.analysis;
  expect(status).toBe("ready");
  expect(payload.creator.topic).toBe("Ragi dosa in ten minutes");
  expect(payload.creator.mistakes).toContain(
    "Nobody can write down 6 ingredients while they fly by.",
  );
});

test("the notes decide on tone, readers, call to action and words to avoid", async () => {
  const { asha, controls } = startWithPhones();
  const url = "https://www.instagram.com/reel/ragi-dosa-ten-minutes/";
  const notes = "Funny, for students. CTA: come by on Sunday. Avoid the words hot and quick.";
  const { id } = (await asha("POST", "/api/v1/analyzer", { url, notes })).body;
  controls.advanceTime(20 * SECOND);
  const { creator } = (await asha("GET", `/api/v1/analyzer/${id}`)).body.analysis.payload;
  expect(creator.cta).toBe("Come by on Sunday");
  expect(creator.captions.at(-1).text).toMatch(/^For students\. .+\(I rehearsed this\.\)$/);
  const { captions, hooks, hashtags } = creator;
  expect(JSON.stringify({ captions, hooks, hashtags })).not.toMatch(/\b(hot|quick)\b/i);
});

test("of a link that is only a code, the notes tell the subject", async () => {
  const { asha, controls } = startWithPhones();
  const url = "https://www.instagram.com/reel/Cx9aBc12/";
  const { id } = (await asha("POST", "/api/v1/analyzer", { url, notes: "monsoon walk" })).body;
  controls.advanceTime(20 * SECOND);
  const { title, analysis } = (await asha("GET", `/api/v1/analyzer/${id}`)).body;
  expect(title).toBe("A clip on instagram.com");
  expect(analysis.payload.creator.hashtags).toContain("#rain");
});

test("an analysis can be stopped while it runs, and be thrown away", async () => {
  const { asha, zoya, controls } = startWithPhones();
  const begin = async (url: string) => (await asha("POST", "/api/v1/analyzer", { url })).body.id;
  const first = await begin("https://clips.example/reel/rainy-street");
  controls.advanceTime(SECOND);
  const stopped = (await asha("POST", `/api/v1/analyzer/${first}/cancel`, {})).body;
  controls.advanceTime(20 * SECOND);
  const later = (await asha("GET", `/api/v1/analyzer/${first}`)).body;
  expect(later).toEqual(stopped);
  expect(later.analysis.status).toBe("cancelled");

  const failed = await begin("https://clips.example/reel/fail");
  controls.advanceTime(20 * SECOND);
  expect((await asha("POST", `/api/v1/analyzer/${failed}/cancel`, {})).body.analysis).toMatchObject(
    {
      status: "failed",
      stages: [{ status: "done" }, { status: "failed", detail: "This post is private or gone." }],
    },
  );
  expect((await zoya("DELETE", `/api/v1/analyzer/${failed}`)).status).toBe(404);
  expect((await asha("DELETE", `/api/v1/analyzer/${failed}`)).status).toBe(204);
  expect((await asha("GET", `/api/v1/analyzer/${failed}`)).status).toBe(404);
});

test("a photo goes up, has nothing to listen to and serves as its own picture", async () => {
  const { server, controls } = startWithPhones();
  const headers = { Authorization: `Bearer ${controls.signIn("asha@kiru.example")}` };
  const form = new FormData();
  form.append("filename", "fern-on-the-balcony.png");
  form.append("notes", "");
  form.append("file", new File(["bytes"], "fern.png", { type: "image/png" }));
  const address = "http://kiru.example/api/v1/analyzer";
  const ask = (path: string, init = {}) =>
    server.fetch(new Request(`${address}${path}`, { headers, ...init }));
  const { id } = await (await ask("/media", { method: "POST", body: form })).json();

  controls.advanceTime(20 * SECOND);
  const pack = await (await ask(`/${id}`)).json();
  expect(pack).toMatchObject({ kind: "image", title: "Fern on the balcony" });
  expect(statesOf(pack)).toEqual([
    "ingest done",
    "read done",
    "ocr done",
    "pack done",
    "finish done",
  ]);
  expect(await (await ask(`/${id}/thumbnail?v=ready`)).text()).toBe("bytes");
});
