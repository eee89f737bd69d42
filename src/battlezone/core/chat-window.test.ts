import { applyNewer, applyOlder, applySaid, EMPTY_CHAT } from "./chat-window";
import type { ChatLine } from "./clients/chat-lines";

const lines = (from: number, to: number, text = ""): ChatLine[] =>
  Array.from({ length: to - from + 1 }, (_, place) => ({
    id: from + place,
    user_id: "ana",
    display_name: "Ana",
    text,
  }));

test("a chat opens with its first lines, and knows from them whether there are older ones", () => {
  expect(applyNewer(EMPTY_CHAT, [])).toBe(EMPTY_CHAT);
  expect(applyNewer(EMPTY_CHAT, lines(40, 68))).toMatchObject({ older: false, after: 68 });
  const full = applyNewer(EMPTY_CHAT, lines(40, 69));
  expect(full).toMatchObject({ older: true, after: 69 });
  expect(applyNewer(full, lines(70, 70)).older).toBe(true);
});

test("older lines go before, newer copies replace what is held", () => {
  const chat = applyNewer(EMPTY_CHAT, lines(31, 60));
  const older = applyOlder(chat, lines(1, 30));
  expect(older).toMatchObject({ older: true, after: 60 });
  expect(older.lines.map(({ id }) => id)).toEqual(lines(1, 60).map(({ id }) => id));
  expect(applyOlder(older, [])).toMatchObject({ older: false, lines: older.lines });
  const [again] = applyNewer(older, lines(60, 61, "said")).lines.slice(-2);
  expect(again).toMatchObject({ id: 60, text: "said" });
});

test("what the user says before a chat can be read leaves no gap behind it", () => {
  const said = { ...EMPTY_CHAT, lines: lines(20, 20) };
  expect(applyNewer(said, lines(40, 69))).toEqual(applyNewer(EMPTY_CHAT, lines(40, 69)));
  expect(applyNewer(said, lines(15, 19)).lines).toEqual(lines(15, 20));
  // Its answer can also come after the first page.
  const [early] = lines(20, 20);
  const chat = applyNewer(EMPTY_CHAT, lines(40, 69));
  expect(early && applySaid(chat, early)).toBe(chat);
});
