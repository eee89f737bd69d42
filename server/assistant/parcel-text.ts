import { nameAfter } from "./name-after";
import { dayOf } from "./phone-time";
import { readWhen } from "./when-words";

export interface Parcel {
  state: "coming" | "delayed" | "out" | "delivered";
  /** What is in it, or its number. */
  name: string;
  /** Who sends it; "" when the text doesn't say. */
  shop: string;
  /** The beginning of the day on which it comes or came, as `phoneTime` gives it. */
  day?: Date;
  /** Where it can be followed. */
  url: string;
  /** When the text came in, as `phoneTime` gives it. */
  toldAt: Date;
}

const THING = /\b(?:order|parcel|package|shipment|consignment)\b/i;

/** The first that fits counts. */
const STATES: [said: RegExp, state: Parcel["state"]][] = [
  [/\b(?:delayed|rescheduled)\b|\b(?:not|couldn['’]t|unable to)\b.{0,12} deliver/i, "delayed"],
  [/\bout for delivery\b/i, "out"],
  [/(?<!\b(?:be|get|gets) )\bdelivered\b/i, "delivered"],
  [/\barriv(?:es?|ing)\b|\b(?:shipped|dispatched|delivered)\b|\bon (?:its|the) way\b/i, "coming"],
];
const BEFORE_DAY = /\b(?:arriv\w+|delivered|delivery|expected|date|by|again)\b/i;
const LINK = /https?:\/\/[^\s<>()]*[^\s<>().,;!?]/;

/** Reads what a shop or a courier tells about a parcel. */
export function readParcel(text: string, toldAt: Date): Parcel | undefined {
  const state = STATES.find(([said]) => said.test(text))?.[1];
  if (!state || !THING.test(text)) return undefined;

  const url = LINK.exec(text)?.[0] ?? "";
  const told = text.replace(url, "");
  const [, sender = ""] = /^([\p{L}\d][^:.!"“]{1,40}):/u.exec(told) ?? [];
  const [, signed = ""] = / [-–] ([^-–:]{2,40}?)\.?\s*$/.exec(told) ?? [];
  return {
    state,
    name: nameIn(told),
    shop: sender || signed || nameAfter("from", told),
    day: dayIn(told, state, toldAt),
    url,
    toldAt,
  };
}

function nameIn(text: string): string {
  const goods = /["“]([^"”]+)["”]/.exec(text)?.[1];
  if (goods) return goods;
  const numbered =
    /\b(order|parcel|package|shipment|consignment)\b(?: (?:no\.?|id|number))?[\s:#]*((?=[A-Z-]*\d)[A-Z\d-]+)/i;
  const [, kind = THING.exec(text)?.[0] ?? "", number = ""] = numbered.exec(text) ?? [];
  return `${kind.charAt(0).toUpperCase()}${kind.slice(1).toLowerCase()} ${number}`.trim();
}

function dayIn(text: string, state: Parcel["state"], toldAt: Date): Date | undefined {
  if (state === "out" || state === "delivered") return dayOf(toldAt);
  const found = BEFORE_DAY.exec(text.replace(/["“][^"”]+["”]/, ""));
  if (!found) return undefined;
  const { day, lastDay } = readWhen(found.input.slice(found.index + found[0].length), toldAt);
  return lastDay ?? day;
}
