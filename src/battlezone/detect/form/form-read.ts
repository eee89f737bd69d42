/** What one test of the form found. */
export interface FormCheck {
  ok: boolean;
  /** The body points that the test is about; they are marked when it fails. */
  points: readonly number[];
}

/** The form of one frame. */
export interface FormRead {
  /** Percent of the judged checks that passed; null when nothing could be judged. */
  accuracy: number | null;
  /** The points of all failed checks, ascending. */
  bad: readonly number[];
}

export const blankForm: FormRead = { accuracy: null, bad: [] };
