/** Names one card for as long as it lives. */
export const landingToken = (now: number, random: number) =>
  `${now}-${random.toString(36).slice(2, 8)}`;
