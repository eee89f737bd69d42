/** Rooms with something new come first; else their order stays. */
export const orderForLiveChat = <Row extends { unseen: number }>(rows: readonly Row[]): Row[] => [
  ...rows.filter(({ unseen }) => unseen > 0),
  ...rows.filter(({ unseen }) => !(unseen > 0)),
];
