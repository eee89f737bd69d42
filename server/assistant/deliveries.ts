/*
 * Answers questions about parcels from what the account's texts have told. The wording decides
 * whether coming parcels, delivered ones or both are wanted, and whether a period is looked for
 * ahead or back. The parcels are then narrowed by name, state and time, and shown as cards with
 * those on the way first.
 */
import { DAY } from "../clock";
import type { Answer, Question } from "./answer";
import { type Card, withCards } from "./cards";
import { parcelsOf } from "./ledger";
import type { Parcel } from "./parcel-text";
import { periodIn } from "./periods";
import { dateName, phoneTime } from "./phone-time";

const SHOWN = 8;
/** A parcel that is that late, or came that long ago, is told of only when it is asked for. */
const RECENT = 7 * DAY;

const COMING = /\bcoming\b|\bon (?:its|their|the) way\b|\bbe delivered\b|\barriv(?:e|es|ing)\b/i;
/**
 * "When will it be delivered" asks about something coming, so "delivered" right after "be" doesn't
 * count here and is left to COMING.
 */
const DELIVERED = /(?<!\bbe )\bdelivered\b|\barrived\b/i;

/** What comes when, and what was delivered. */
export function answerDeliveries({ text, world, account }: Question): Answer {
  const now = phoneTime(world, account);
  const wants = DELIVERED.test(text) ? "delivered" : COMING.test(text) ? "coming" : "all";
  const period = periodIn(text, now, wants === "delivered" ? "back" : "ahead");

  const known = parcelsOf(world, account);
  const named = known.filter((parcel) => isNamed(parcel, text));
  const found = (named.length ? named : known).filter((parcel) => {
    const isHere = parcel.state === "delivered";
    // A named parcel in the other state falls out here, but without a period it can come back
    // below: "has the lamp arrived" then tells that the lamp is on its way.
    if (wants !== "all" && isHere !== (wants === "delivered")) return false;
    const day = parcel.day ?? parcel.toldAt;
    // A period replaces the limit of seven days, so older parcels can be asked for by date. Its
    // end is exclusive.
    if (period) return day >= period.from && day < period.to;
    return day.getTime() > now.getTime() - RECENT;
  });
  // Who asks for one thing wants to know how it stands, however old that news is.
  const parcels = found.length || period ? found : named.slice(-1);

  const when = period ? ` ${period.name}` : "";
  if (!parcels.length) {
    const what = { delivered: "was delivered", coming: "is on its way", all: "is to come" }[wants];
    return {
      body: `As far as your texts tell, nothing ${what}${when}.`,
      suggestions: suggest(wants),
    };
  }
  const coming = parcels.filter(({ state }) => state !== "delivered").sort(byDay);
  const delivered = parcels
    .filter(({ state }) => state === "delivered")
    .sort(byDay)
    .reverse();
  // The counts cover all parcels found, while at most eight get a card. With eight on the way,
  // delivered ones are counted but not shown.
  const counts = [
    coming.length > 0 && `${coming.length} on the way`,
    delivered.length > 0 && `${delivered.length} delivered`,
  ].filter(Boolean);
  const cards = [...coming, ...delivered].slice(0, SHOWN).map(parcelCard);
  return { body: withCards(`${counts.join(", ")}${when}:`, cards), suggestions: suggest(wants) };
}

/**
 * The array of names must keep the order of the chips, as they are matched by index. For "all"
 * both chips stay.
 */
const suggest = (wants: string) =>
  [
    { label: "What's coming", send: "which parcels are coming" },
    { label: "Delivered", send: "what was delivered" },
  ].filter((_, index) => wants !== ["coming", "delivered"][index]);

const byDay = (a: Parcel, b: Parcel) =>
  (a.day ?? a.toldAt).getTime() - (b.day ?? b.toldAt).getTime();

/** Words of questions about any parcel. */
const COMMON = ["order", "parcel", "package", "shipment", "consignment", "daily"];

/** Whether a question speaks of its goods, its number or its shop. */
function isNamed({ name, shop }: Parcel, question: string): boolean {
  // Words under four characters are ignored, so "tea" names no parcel. Combining marks are
  // included to keep words whole in scripts that use them.
  const asked: string[] = question.toLowerCase().match(/[\p{L}\p{M}\d-]{4,}/gu) ?? [];
  const words = `${shop} ${name}`.toLowerCase().split(" ");
  return words.some((word) => !COMMON.includes(word) && asked.includes(word));
}

function parcelCard({ state, name, shop, day, url }: Parcel): Card {
  const date = day && dateName(day);
  const words = {
    coming: date ? `expected on ${date}` : "on its way",
    delayed: date ? `delayed, expected on ${date}` : "delayed",
    out: `out for delivery on ${date}`,
    delivered: `delivered on ${date}`,
  }[state];
  return { title: name, detail: [shop, words].filter(Boolean).join(", "), url };
}
