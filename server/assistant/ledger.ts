import { type Account, accountStateOf } from "../accounts";
import { type Fields, textOf } from "../http";
import type { World } from "../world";
import { type Parcel, readParcel } from "./parcel-text";
import { type Payment, readPayment } from "./payment-text";
import { phoneTime } from "./phone-time";

export interface Entry<Told> {
  /** When the text came in. */
  at: number;
  told: Told;
}

/** What the phone's texts have told, by their fingerprints. The texts themselves aren't kept. */
export const ledgerOf = accountStateOf(() => ({
  isOn: false,
  payments: new Map<string, Entry<Payment>>(),
  parcels: new Map<string, Entry<Parcel>>(),
}));

/** Friends write about money too; banks and shops don't write from a phone number. */
const PHONE_NUMBER = /^\+?[\d\s()-]{7,}$/;

/** Reads texts that the phone has sent; tells how many of them are about deliveries. */
export function takeTexts(world: World, account: Account, texts: Fields[]): number {
  const { payments, parcels } = ledgerOf(world, account);
  let deliveries = 0;
  for (const text of texts) {
    const [fingerprint, sender, body] = [text.fingerprint, text.sender, text.body].map(textOf);
    const at = Date.parse(textOf(text.received_at));
    if (!fingerprint.trim() || Number.isNaN(at) || PHONE_NUMBER.test(sender)) continue;

    const payment = readPayment(body);
    // A shop that gives money back may speak of the parcel as well.
    const parcel = payment?.isRefund ? undefined : readParcel(body, phoneTime(world, account, at));
    if (parcel) parcels.set(fingerprint, { at, told: parcel });
    else if (payment) payments.set(fingerprint, { at, told: payment });
    if (parcel) deliveries += 1;
  }
  return deliveries;
}

/** Each parcel as the latest text about it tells, in the order in which they were first heard of. */
export function parcelsOf(world: World, account: Account): Parcel[] {
  const news = [...ledgerOf(world, account).parcels.values()].sort((a, b) => a.at - b.at);
  const parcels: Parcel[] = [];
  for (const { told } of news) {
    const known = parcels.findLast(
      ({ name, shop, state, day }) =>
        name === told.name &&
        shop === told.shop &&
        // The same goods may be ordered again.
        (state !== "delivered" || day?.getTime() === told.day?.getTime()),
    );
    if (!known) parcels.push({ ...told });
    else Object.assign(known, told, { day: told.day ?? known.day, url: told.url || known.url });
  }
  return parcels;
}
