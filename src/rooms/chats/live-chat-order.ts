/** Rooms with something new come first; else their order stays. */
export const orderForLiveChat = <Row extends { unseen_count: number }>(
  rows: readonly Row[],
): Row[] => [
  ...rows.filter(({ unseen_count }) => unseen_count > 0),
  ...rows.filter(({ unseen_count }) => !(unseen_count > 0)),
];
