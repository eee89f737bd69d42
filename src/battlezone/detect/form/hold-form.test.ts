/*
 * Feeds readings with chosen times into `holdForm`, to show when marked faults appear, stay and
 * clear.
 */
import { LEFT } from "../body/landmarks";
import { blankForm, type FormRead } from "./form-read";
import { holdForm, noForm } from "./hold-form";

const clean = { accuracy: 100, bad: [] };

test("a fault shows at once and clears after two clean seconds", () => {
  const knee = { accuracy: 80, bad: [LEFT.knee] };
  // The fault at 1500 cancels the wait begun at 100. The next wait starts at 1600, so 3599 is 1 ms
  // short and 3600 clears the knee, while the accuracy follows each reading at once.
  const readings: [number, FormRead][] = [
    [0, knee],
    [100, clean],
    [1500, knee],
    [1600, clean],
    [3599, clean],
    [3600, clean],
  ];
  let held = noForm;
  const shown = readings.map(([now, read]) => {
    held = holdForm(held, read, now);
    return [held.form.accuracy, ...held.form.bad];
  });
  expect(shown).toEqual([[80, 25], [100, 25], [80, 25], [100, 25], [100, 25], [100]]);
});

test("faults of the feet alone, and all faults without a reading, clear at once", () => {
  const foot = { ...noForm, form: { accuracy: 80, bad: [LEFT.ankle] } };
  expect(holdForm(foot, clean, 100).form).toEqual(clean);
  const knee = { ...noForm, form: { accuracy: 80, bad: [LEFT.knee, LEFT.ankle] }, formWait: 50 };
  expect(holdForm(knee, blankForm, 100)).toEqual(noForm);
});
