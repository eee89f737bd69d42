import { hostFromUrl, shareTitle } from "./share-title";

const url = "https://www.Example.com/ramen";

test.each([
  ["", url, " Ramen at home ", "Ramen at home"],
  ["A caption", url, ` ${url} `, "A caption"],
  [`${url}\r\n\r\n  Slow broth  \r\nmore`, url, "", "Slow broth"],
  ["x".repeat(150), "", "", "x".repeat(140)],
  [`${url} Slow broth for Amma`, url, "", "Slow broth for Amma"],
  [`${url}… slow broth`, url, "", "slow broth"],
  [url, url, "", "example.com"],
  [`${url}.`, url, "", "example.com"],
  ["HTTPS://tea.example/oolong", "no address", "", "tea.example"],
  ["", "", "", "Saved link"],
])("text %j at %j titled %j is called %j", (text, address, title, called) => {
  expect(shareTitle(text, address, title)).toBe(called);
});

test.each([
  [" HTTPS://WWW.Tea.Example:8080/oolong ", "tea.example"],
  ["https://asha:secret@tea.example?a@b", "tea.example"],
  ["https://thief.example\\@tea.example", "thief.example"],
  ["android-app://com.tea/x", "com.tea"],
  ["https://www.example", "example"],
  ["tea.example/oolong", ""],
  ["https://two words.example", ""],
  ["mailto:asha@tea.example", ""],
  ["https://", ""],
  ["", ""],
])("the site of %j is %j", (address, host) => {
  expect(hostFromUrl(address)).toBe(host);
});
