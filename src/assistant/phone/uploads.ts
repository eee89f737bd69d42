import { createQueue } from "../../platform/queue";
import { hasEnded } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";

/**
 * Uploads of one kind of the phone's data, for each account: one at a time, and none from the moment on
 * at which the user turns that kind off, whatever has begun before and begins later.
 */
export function createUploads() {
  const accounts = new Map<string, ReturnType<typeof createAccount>>();
  /** The leave is another one after each time off: what began before doesn't go on then. */
  const createAccount = () => ({ inTurn: createQueue(), leave: {} as object | null });
  const accountOf = ({ deviceKey }: Session) => {
    const account = accounts.get(deviceKey) ?? createAccount();
    accounts.set(deviceKey, account);
    return account;
  };

  return {
    /** The way for one errand to upload: what it reads in its turn, it may send. */
    begin(session: Session) {
      const account = accountOf(session);
      const { leave } = account;
      const check = () => {
        if (!leave || account.leave !== leave) throw new Error("Turned off");
        if (hasEnded(session)) throw new Error("Signed out");
      };
      return <Data, Answer>(
        read: () => Data | Promise<Data>,
        send: (data: Data) => Promise<Answer>,
      ): Promise<Answer> =>
        account.inTurn(async () => {
          check();
          const data = await read();
          check();
          return send(data);
        });
    },
    /** What is off may not leave the phone, and what shows as on must. */
    turn(on: boolean, session: Session): void {
      const account = accountOf(session);
      account.leave = on ? (account.leave ?? {}) : null;
    },
  };
}

/** How far the phone's clock is ahead of UTC, in minutes. */
export const zoneOffsetMinutes = () => 0 - new Date().getTimezoneOffset();
