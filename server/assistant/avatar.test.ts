/*
 * Checks through Leo's phone how the avatar route saves a photo, draws it in each style and
 * refuses bad input. Each test starts its own phones, so the refusals begin with an empty avatar.
 */
import { readFileSync } from "node:fs";
import { startWithPhones } from "../testing-phones";

const AVATAR = "/api/v1/assistant/avatar";
const STYLES = ["soft", "flat", "comic", "sticker", "anime"];
const portrait = readFileSync("src/assets/portraits/portrait-1.jpg", "base64");
const PHOTO = `data:image/jpeg;base64,${portrait}`;

test("a photo is kept as it is, and each style draws it anew", async () => {
  const { leo } = startWithPhones();
  const save = async (image: string, style: string) =>
    (await leo("POST", AVATAR, { image, style })).body.image;
  expect(await save(PHOTO, "photo")).toBe(PHOTO);

  const drawn: string[] = [];
  // An empty image asks for the last photo to be used again.
  for (const style of STYLES) drawn.push(await save("", style));
  // Six different pictures are expected: the photo and five drawings. Two styles that came out
  // alike would shrink the set.
  expect(new Set([PHOTO, ...drawn]).size).toBe(1 + STYLES.length);
  expect((await leo("GET", AVATAR)).body.image).toBe(drawn.at(-1));
  // The styles don't add up: each is drawn from the photo.
  expect(await save("", "soft")).toBe(drawn[0]);
});

const UNREADABLE = "I can't read that photo.";

test.each([
  ["no photo", "", "flat", "Choose a photo first."],
  ["a broken photo", "data:image/png;base64,AAAA", "flat", UNREADABLE],
  ["markup", 'data:image/png;base64,AAAA"/><image href="/etc/passwd', "flat", UNREADABLE],
  ["an unknown style", PHOTO, "marble", "I don't know that style."],
])("%s is refused with a sentence", async (_, image, style, detail) => {
  const { leo } = startWithPhones();
  const answer = await leo("POST", AVATAR, { image, style });
  expect(answer).toEqual({ status: 400, body: { detail: expect.stringContaining(detail) } });
  // A refusal must leave nothing saved, not even the photo.
  expect((await leo("GET", AVATAR)).body.image).toBe("");
});
