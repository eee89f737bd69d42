import { accountOfKey, onAccountKnown } from "./http/account-keys";
import { onSessionEnd } from "./http/ended-sessions";

/**
 * Keeps what users were typing when the server put them out: it comes back with them, and with nobody else.
 * Whoever signs out by themselves takes it along.
 *
 * @param read gives what is kept, by names that have the device's key in JSON
 * @param giveBack hears the same names with the new key
 */
export function keepForReturn<Kept>(
  read: () => [name: string, kept: Kept][],
  giveBack: (name: string, kept: Kept) => void,
): void {
  const waiting = new Map<string, { key: string; texts: [string, Kept][] }>();
  onSessionEnd(({ deviceKey, isRefused }) => {
    const account = accountOfKey(deviceKey);
    if (isRefused && account) {
      waiting.set(account, { key: JSON.stringify(deviceKey), texts: read() });
    }
  });
  onAccountKnown(({ deviceKey, account }) => {
    const { key, texts } = waiting.get(account) ?? { key: "", texts: [] };
    waiting.delete(account);
    const newKey = JSON.stringify(deviceKey);
    for (const [name, kept] of texts)
      giveBack(
        name.replace(key, () => newKey),
        kept,
      );
  });
}
