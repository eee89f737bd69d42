import { blankForm, type FormRead } from "./form-read";
import { LEFT, RIGHT } from "./landmarks";

/** How long the form must stay clean before shown faults clear. */
const FORM_HOLD_MS = 2000;

/** The form that is shown, and since when the readings behind shown faults have been clean. */
export interface HeldForm {
  form: FormRead;
  formWait: number | null;
}

/** Shows faults at once and clears them late, so that the marks do not flicker. */
export function holdForm({ form, formWait }: HeldForm, read: FormRead, now: number): HeldForm {
  if (read.accuracy === null) return { form: blankForm, formWait: null };
  const feetOnly = form.bad.every((point) => point === LEFT.ankle || point === RIGHT.ankle);
  const clean = formWait !== null && now - formWait >= FORM_HOLD_MS;
  if (read.bad.length > 0 || feetOnly || clean) return { form: read, formWait: null };
  return { form: { accuracy: read.accuracy, bad: form.bad }, formWait: formWait ?? now };
}
