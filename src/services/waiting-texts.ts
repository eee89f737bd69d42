import { accountOfKey, onAccountKnown } from "./http/account-keys";
import { onSessionEnd } from "./http/ended-sessions";

/**
 * Keeps what users were typing when the server put them out: it comes back with them, and with nobody else.
 * Whoever signs out by themselves takes it along.
 *
 * @param read gives what is kept, by places that name the device's key in JSON
 * @param giveBack hears the same places with the new key
 */
export function keepForReturn<Kept>(
  read: () => [place: string, kept: Kept][],
  giveBack: (place: string, kept: Kept) => void,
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
    for (const [place, kept] of texts)
      giveBack(
        place.replace(key, () => newKey),
        kept,
      );
  });
}
