/** Whether a share sheet failed only because the user waved it away. */
export const isShareCancelled = (failure: unknown): boolean =>
  failure instanceof Error && /cancel|dismiss/i.test(failure.message);
