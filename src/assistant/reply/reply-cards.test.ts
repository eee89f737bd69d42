/*
 * Checks how one bullet line, or a JSON list, is read into a title, a detail, a date, a link and a
 * picture.
 */
import { cardFromLine, parseCards } from "./reply-cards";

const W = "https://a.example/menu";

// The picture tag counts only at the very end: with a src tag after it, it stays among the words
// and just the link is taken.
test.each([
  [
    `Cafe Blue — ₹400 for two (${W}) img=find:7`,
    "Cafe Blue",
    "₹400 for two",
    { url: W, image: "find:7" },
  ],
  [`Cafe Blue — cosy img=find:7 src=${W}`, "Cafe Blue", "cosy img=find:7", { url: W }],
  [
    "**Cafe Blue**: open till 11 pm: near the park",
    "Cafe Blue",
    "open till 11 pm — near the park",
    {},
  ],
  [`[Cafe Blue](${W}) — cosy [link]`, "Cafe Blue", "cosy", { url: W }],
  [`Cafe Blue: **${W}**, cosy`, "Cafe Blue", "cosy", { url: W }],
  [`(${W}): cosy`, "Cosy", "", { url: W }],
  [W, "", "", { url: W }],
  [
    "Tomorrow: Dentist from 4 pm src=kiru://person/77",
    "Dentist",
    "Tomorrow, 4 pm",
    { url: "kiru://person/77" },
  ],
  ["Order 123 — has an update 12 Mar", "Order 123", "", { when: "12 March" }],
  ["12 March —", "12 March", "", {}],
  ["12 March — lunch moved from 10 March", "Lunch moved from 10 March", "", { when: "12 March" }],
  ["iPhone — ready", "iPhone", "ready", {}],
])("the bullet %j", (line, title, detail, more) => {
  expect(cardFromLine(line)).toEqual({ title, detail, ...more });
});

// Turning the object title into a string the usual way would throw, as its toString and valueOf
// are no functions. A link alone makes no card either, and a detail without a title moves up to be
// one.
test("only elements with words become cards", () => {
  const elements = [
    null,
    "loose text",
    ["a", ["b"]],
    { title: { toString: 1, valueOf: 1 }, detail: ["x"] },
    { title: 0, detail: null, url: W },
    { title: 28, image: " find:3 " },
    { detail: "call ahead" },
  ];
  expect(parseCards(JSON.stringify(elements))).toEqual([
    { title: "28", detail: "", image: "find:3" },
    { title: "Call ahead", detail: "" },
  ]);
});

test.each(["", "null", "{}", "[{]", '"text"'])("%j holds no cards", (json) => {
  expect(parseCards(json)).toEqual([]);
});
