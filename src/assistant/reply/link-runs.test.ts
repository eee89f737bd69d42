/*
 * Checks where an address starts and ends inside a reply, also when it was broken over several
 * lines.
 */
import { linkRuns } from "./link-runs";

const link = (address: string) => ({ text: address, href: address });

test("an address is a link without the marks around it", () => {
  expect(linkRuns("See https://a.example/x. Or (HTTP://b.example), <http://c.example>")).toEqual([
    { text: "See " },
    link("https://a.example/x"),
    { text: ". Or (" },
    link("HTTP://b.example"),
    { text: "), <" },
    link("http://c.example"),
    { text: ">" },
  ]);
});

test.each(["", undefined, null])("%j is one empty run", (text) => {
  expect(linkRuns(text)).toEqual([{ text: "" }]);
});

test.each(["/path?q=1", "Menu-card", "menu.html", "  &page=2", "/a\r\n/b\n/c"])(
  "an address goes on with %j",
  (next) => {
    // Spaces and line breaks at the seams vanish, so "/a", "/b" and "/c" on three lines join into
    // one address.
    const whole = `https://a.example${next.replace(/\s/g, "")}`;
    expect(linkRuns(`https://a.example \n${next}`)).toEqual([link(whole)]);
  },
);

// "a." repeated 90 times makes 180 characters, one more than a wrapped piece may have.
test.each([
  "Menu",
  "Mr.",
  "$5.50",
  "2 items",
  "abc",
  "https://b.example",
  "",
  "a.".repeat(90),
  "19:00-20:00です",
])("an address ends before the line %j", (next) => {
  expect(linkRuns(`https://a.example\n${next}`)[0]).toEqual(link("https://a.example"));
});
