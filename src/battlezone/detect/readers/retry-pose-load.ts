const MOST_LOADS = 3;

/** Whether a failure is that of the pose model, which often loads at a second attempt. */
export const isPoseModelError = (text: string) => /model/i.test(text);

/** Whether to load again after this failure; `retries` is how often that was done already. */
export const retryPoseLoad = (text: string, retries: number) =>
  retries + 1 < MOST_LOADS && isPoseModelError(text);
