import { wizardModeAfterSignIn } from "./wizard-mode";

test.each([
  [false, true, true, "full"],
  [true, true, false, "grantsOnly"],
  [true, false, false, "interestsOnly"],
  [true, false, true, null],
  [null, true, false, "grantsOnly"],
  [null, false, false, "interestsOnly"],
  [null, false, null, null],
])("profile %s, grants pending %s, interests %s: %s", (...setup) => {
  const [profileDone, pendingGrants, interestsDone, mode] = setup;
  expect(wizardModeAfterSignIn({ profileDone, pendingGrants, interestsDone })).toBe(mode);
});
