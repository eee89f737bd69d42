import { createListeners } from "../../platform/store";
import type { Session } from "./session";

/** Whose keys they are, as far as the server has told: the same people get others after another sign-in. */
const accounts = new Map<string, string>();

interface KnownKey {
  deviceKey: string;
  account: string;
}

const known = createListeners<KnownKey>();

/** Hears once of each key whose account has become known. */
export const onAccountKnown = known.subscribe;

export const accountOfKey = (deviceKey: string): string => accounts.get(deviceKey) ?? "";

export function tellAccount({ deviceKey }: Session, account: string): void {
  if (accounts.get(deviceKey) === account) return;
  accounts.set(deviceKey, account);
  known.tell({ deviceKey, account });
}
