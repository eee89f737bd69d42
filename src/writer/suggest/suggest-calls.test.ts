/*
 * Pins what goes into a request for suggestions: how stored text becomes a limit, which lines
 * count as turns, and which blank values drop out. The cases call the functions directly and
 * compare what they return.
 */
import {
  buildReplySuggestCall,
  buildWriterSuggestCall,
  parseScanLimit,
  recentTurns,
  roomSuggestIdentity,
} from "./suggest-calls";

// Text that isn't a plain decimal ends as 5; numbers are rounded and held between 1 and 20, so "
// 7.5 " gives 8 and "-4" gives 1. "1e999" passes the pattern but overflows to Infinity, which
// counts as unreadable too.
test.each([
  [null, 5],
  ["  ", 5],
  ["many", 5],
  ["0x10", 5],
  ["1e999", 5],
  ["3", 3],
  [" 7.5 ", 8],
  ["1e1", 10],
  ["0", 1],
  ["-4", 1],
  ["25", 20],
])("parseScanLimit(%j) is %i", (stored, limit) => {
  expect(parseScanLimit(stored)).toBe(limit);
});

test("only what somebody said counts among the last lines", () => {
  // The four lines after "third" are dropped before the cut to 2; were the cut made first, nothing
  // would be left.
  const lines = [
    { role: "them", text: "first" },
    { role: " Me ", text: " second " },
    { role: "them", text: "third" },
    { role: "system", text: "Missed call" },
    { role: "them", text: "  " },
    { role: "me" },
    { text: "nobody's" },
  ];
  expect(recentTurns(lines, 2)).toEqual([
    { role: "me", text: "second" },
    { role: "them", text: "third" },
  ]);
});

test("a reply call names the chat as far as it is known", () => {
  const chat = { messages: [], scanLimit: 5, appPackage: " com.whatsapp ", locale: " " };
  // The draft keeps its spaces here, unlike in a writer call. A blank thread or locale leaves no
  // key at all, while a blank name becomes null.
  expect(
    buildReplySuggestCall({ ...chat, draft: " hm ", threadId: " ", contactName: " " }),
  ).toEqual({
    draft: " hm ",
    mode: "suggest",
    app_package: "com.whatsapp",
    contact_name: null,
    messages: [],
  });
  const known = { draft: "", threadId: " t1 ", contactName: " Diya ", locale: "en-IN" };
  expect(buildReplySuggestCall({ ...chat, ...known })).toMatchObject({
    contact_name: "Diya",
    thread_id: "t1",
    locale: "en-IN",
  });
});

test.each([
  ["grammar", " Hindi ", { tone: "polite", draft_language: "hindi" }],
  ["translate", "hindi", { tone: "polite" }],
  ["rewrite", undefined, { tone: "polite" }],
])("a %s of a draft in %j carries %j", (mode, draftLanguage, carried) => {
  expect(
    buildWriterSuggestCall({ draft: " i am late ", mode, tone: " Polite ", draftLanguage }),
  ).toEqual({
    draft: "i am late",
    mode,
    app_package: "com.kiru.type.writer",
    contact_name: null,
    messages: [],
    ...carried,
  });
});

test("a room is a chat of the app's own", () => {
  expect(roomSuggestIdentity(" 42 ", " ")).toEqual({
    threadId: "",
    appPackage: "com.kiru.type.rooms.42",
    contactName: "Room",
  });
  expect(roomSuggestIdentity(" ", " Plants ")).toMatchObject({
    appPackage: "com.kiru.type.rooms",
    contactName: "Plants",
  });
});
