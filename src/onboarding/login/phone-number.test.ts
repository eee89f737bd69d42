import { toE164, typedCountryCode, typedNationalNumber } from "./phone-number";

test.each([
  ["+91a", "+91"],
  ["", "+"],
  ["+91234", "+9123"],
])("the country code of %j is %s", (typed, countryCode) => {
  expect(typedCountryCode(typed)).toBe(countryCode);
});

test.each([
  ["98450 11-234", "9845011234"],
  ["९८४५० ١١٢٣٤", "9845011234"],
  ["+91 98450 11234", "9845011234"],
  ["9191919191", "9191919191"],
  ["+1 (415) 555-0100", "+14155550100"],
  ["+", ""],
  ["1234567890123456", "123456789012345"],
])("the number in %j is %s", (typed, nationalNumber) => {
  expect(typedNationalNumber(typed, "+91")).toBe(nationalNumber);
});

test("a number is called in its own country, and not without one", () => {
  expect(toE164("+91", "98450 11234")).toBe("+919845011234");
  expect(toE164("+91", "+1 415 555 0100")).toBe("+14155550100");
  expect(() => toE164("+", "9845011234")).toThrow("Enter a valid phone number");
});
