/*
 * Checks the labels of in-app places, writing tools and web addresses.
 */
import { linkLabel } from "./link-label";

// What stands before an @ is not the host, so the label must name thief.example. A backslash
// counts as a slash, which ends the host before the @.
test.each([
  ["kiru://find/f1", "Curatorix"],
  ["kiru://room/r1", "Room"],
  ["kiru://person/kabir", "People"],
  ["kiru://zone", "Vazuva Vive"],
  ["KIRU://Zone/fights", "Vazuva Vive"],
  ["kiru://write/rewrite", "Rewrite"],
  ["kiru://write/", "Write"],
  ["kiru://friends/requests", "friends/requests"],
  ["https://www.Shop.example:8080/caf%C3%A9/?q=1#top", "shop.example:8080/café"],
  ["https://bank.example@thief.example/", "thief.example"],
  ["https://thief.example\\@bank.example/", "thief.example/@bank.example"],
  ["https://shop.example/100%/", "shop.example/100%"],
  ["shop.example/tea/", "shop.example/tea"],
])("%s is labelled %j", (link, label) => {
  expect(linkLabel(link)).toBe(label);
});
