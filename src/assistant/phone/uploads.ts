import { createQueue } from "../../services/queue";

/**
 * Uploads of one kind of the phone's data: one at a time, and none after the user has turned that kind
 * off, however many an errand had still ahead of it.
 */
export function createUploads() {
  const inTurn = createQueue();
  let timesOff = 0;
  return {
    /** The way for one errand to upload. */
    begin() {
      const begun = timesOff;
      return <Answer>(upload: () => Promise<Answer>): Promise<Answer> =>
        inTurn(async () => {
          if (timesOff !== begun) throw new Error("Turned off meanwhile");
          return upload();
        });
    },
    turnOff() {
      timesOff += 1;
    },
  };
}

/** How far the phone's clock is ahead of UTC, in minutes. */
export const zoneOffsetMinutes = () => 0 - new Date().getTimezoneOffset();
