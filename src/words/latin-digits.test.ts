import { latinDigits } from "./latin-digits";

test.each([
  ["+91 98 076-5", "+91 98 076-5"],
  ["०९", "09"],
  ["٠١٢٣٤٥٦٧٨٩", "0123456789"],
  ["۴۲", "42"],
  ["１２．５０", "12．50"],
  ["𝟎𝟗𝟘", "090"],
])("%j reads %j", (text, latin) => expect(latinDigits(text)).toBe(latin));
