/*
 * Checks that query strings, invite words and invite tokens vanish from single texts and from
 * nested records, while other values pass through.
 */
import { withoutKeys } from "./without-keys";

/**
 * Has the shape that is cut: fourteen digits between hyphens, then word characters or hyphens, so
 * the comma after it below survives.
 */
const TOKEN = "kiru-20260101000000-Ab_9-x";

test.each([
  [
    "https://kiru.example/live/rtc/validate?access_token=secret&sdk=x",
    "https://kiru.example/live/rtc/validate",
  ],
  ["GET /friends/search?q=ben%20holm failed", "GET /friends/search failed"],
  ["/finds/rooms/invites/word/accept", "/finds/rooms/invites/…/accept"],
  [`Opened kiru://join/${TOKEN}, twice`, "Opened kiru://join/…, twice"],
  ["Is this kept? It is: 1 = 1", "Is this kept? It is: 1 = 1"],
])("%j is kept as %j", (text, kept) => {
  expect(withoutKeys(text)).toBe(kept);
});

test("keys are cut however deep they stand, and the record itself stays as it is", () => {
  const bytes = new Uint8Array([1, 2]);
  const error = Object.assign(new Error(`No ${TOKEN}`), { stack: "" });
  const loop: Record<string, unknown> = {
    url: `/join/${TOKEN}`,
    list: [error],
    status: 404,
    bytes,
  };
  // A copy is noted before its parts are walked, so this loop meets the noted copy instead of
  // recursing forever.
  loop.self = loop;

  const kept = withoutKeys(loop);
  expect(kept).toMatchObject({
    url: "/join/…",
    list: [{ name: "Error", message: "No …" }],
    status: 404,
    bytes,
  });
  expect(kept.self).toBe(kept);
  expect(loop.url).toContain(TOKEN);
});
