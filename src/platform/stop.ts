/** Ends what was begun, like listening. */
export type Stop = () => void;

export const together =
  (stops: Stop[]): Stop =>
  () => {
    for (const stop of stops) stop();
  };
