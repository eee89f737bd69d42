import { NEWEST, readLedgerChunk, readLedgerTexts } from "./ledger-texts";

const text = (members = {}) => ({
  fingerprint: "sms:1",
  sender: "VM-LOTUSB",
  body: "Rs.249.00 debited",
  received_at: "2026-12-22T08:50:00Z",
  ...members,
});

test("texts are cut to what the server takes", () => {
  const long = (length: number) => "x".repeat(length);
  expect(
    readLedgerTexts([text({ fingerprint: long(90), sender: long(100), body: long(600) })]),
  ).toEqual([text({ fingerprint: long(80), sender: long(80), body: long(500) })]);
});

test("an emoji at the cut goes up as a whole", () => {
  const start = "x".repeat(499);
  expect(readLedgerTexts([text({ body: `${start}🎉 Sale` })])).toEqual([
    text({ body: `${start}🎉` }),
  ]);
});

test.each([
  ["without a fingerprint", text({ fingerprint: null })],
  ["with a blank body", text({ body: " \n" })],
  ["that is none", "Rs.249.00 debited"],
])("a text %s stays on the phone", (_, told) => {
  expect(readLedgerTexts([told, text()])).toEqual([text()]);
});

test("a text may lack its sender and its time", () => {
  expect(readLedgerTexts([{ fingerprint: 17, body: "Refund" }])).toEqual([
    { fingerprint: "17", sender: "", body: "Refund", received_at: "" },
  ]);
});

const from = { time: 1000, id: 7 };

test.each([
  ["an older time", { oldest: 900, oldestId: 9 }, { time: 900, id: 9 }],
  ["the same time with a smaller id", { oldest: 1000, oldestId: 6 }, { time: 1000, id: 6 }],
  ["an older time without an id", { oldest: "900", oldestId: "?" }, { time: 900, id: 0 }],
  ["the same place", { oldest: 1000, oldestId: 7 }, null],
  ["a later time", { oldest: 1001, oldestId: 1 }, null],
  ["a time below zero", { oldest: -1, oldestId: 1 }, null],
  ["no time", { oldest: "?", oldestId: 1 }, null],
  ["the end", { oldest: 900, oldestId: 1, exhausted: true }, null],
  ["nothing looked at", { oldest: 900, oldestId: 1, scanned: 0 }, null],
])("after a chunk that ends at %s", (_, told, next) => {
  expect(readLedgerChunk({ scanned: 5, ...told }, from)).toEqual({ items: [], next });
});

test("a phone that answers nothing ends the walk", () => {
  expect(readLedgerChunk(null, NEWEST)).toEqual({ items: [], next: null });
});
