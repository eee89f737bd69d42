/*
 * Runs each set of switched-off grants through `missingGrants` and checks both texts made from the
 * result.
 */
import { missingGrants, remainingHint, remainingLabel } from "./remaining-grants";

const all = { enableIme: true, defaultIme: true, accessibility: true, mic: true, location: true };

// An undefined grant counts as missing, like a false one: the last case gives 2. The counting hint
// appears where only microphone or location is off.
test.each([
  [{ location: false }, "One permission still off", "Turn on the remaining permission"],
  [
    { mic: false, location: false },
    "2 still off — tap to grant",
    "Turn on 2 remaining permissions",
  ],
  [
    { defaultIme: false },
    "Finish setup for anything still off",
    "Turn on the remaining permission",
  ],
  [{ mic: undefined, accessibility: false }, /^Finish setup/, "Turn on 2 remaining permissions"],
])("with %o the row says %s", (off, hint, label) => {
  const missing = missingGrants({ ...all, ...off });
  expect(remainingHint(missing)).toMatch(hint);
  expect(remainingLabel(missing.length)).toBe(label);
});
