import { linkParts } from "./link-parts";

// Addresses stand in brackets here.
test.each([
  ["", ""],
  ["no address, http:// neither", "no address, http:// neither"],
  ["see https://a.example/b). Then", "see [https://a.example/b]). Then"],
  ["HTTPS://A.example/x!", "[HTTPS://A.example/x]!"],
  ["http://a.example/(b)c, http://c.example", "[http://a.example/(b)c], [http://c.example]"],
  ["(http://)", "(http://)"],
])("%j reads %j", (text, parts) =>
  expect(
    linkParts(text)
      .map((part) => (part.isAddress ? `[${part.text}]` : part.text))
      .join(""),
  ).toBe(parts),
);
