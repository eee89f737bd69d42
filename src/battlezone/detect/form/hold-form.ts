import { LEFT, RIGHT } from "../body/landmarks";
import { blankForm, type FormRead } from "./form-read";

/** How long the form must stay clean before shown faults clear. */
const FORM_HOLD_MS = 2000;

/** The form that is shown, and what may change it. */
export interface HeldForm {
  form: FormRead;
  /** Since when the readings behind shown faults have been clean. */
  formWait: number | null;
  /** Since when every reading has had a fault. */
  faultSince: number | null;
}

export const noForm: HeldForm = { form: blankForm, formWait: null, faultSince: null };

/**
 * Shows faults at once and clears them late, so that the marks do not flicker. A fault that passes
 * within `passingMs` is none.
 */
export function holdForm(held: HeldForm, read: FormRead, now: number, passingMs = 0): HeldForm {
  if (read.accuracy === null) return noForm;
  const { form, formWait } = held;
  const faultSince = read.bad.length > 0 ? (held.faultSince ?? now) : null;
  const mayPass = faultSince !== null && now - faultSince < passingMs;
  if (mayPass) return { form, formWait, faultSince };

  const feetOnly = form.bad.every((point) => point === LEFT.ankle || point === RIGHT.ankle);
  const clean = formWait !== null && now - formWait >= FORM_HOLD_MS;
  if (faultSince !== null || feetOnly || clean) return { form: read, formWait: null, faultSince };
  // Clean so far, but the marks stay for a while.
  const marked = { accuracy: read.accuracy, bad: form.bad };
  return { form: marked, formWait: formWait ?? now, faultSince };
}
