/** A text message as the browser's phone keeps it. */
export interface StoredText {
  /** Tells texts of one moment apart. */
  id: number;
  /** In milliseconds since 1970. */
  time: number;
  sender: string;
  body: string;
}

const DAYS = 53;
const DAY_MS = 86_400_000;

const BANK = "VM-LOTUSB";
const FRIEND = "+91 90000 00017";

// Each "%" becomes the day's date.
const SAVING = "Rs.20.00 debited from A/c XX4821 to PENNY JAR on %. Daily saving. - Lotus Bank";
const SALARY = "Rs.42,000.00 credited to A/c XX4821 on %. Salary. - Lotus Bank";
const REFUND = "Refund of Rs.399.00 from TRAILHEAD credited to A/c XX4821 on %. - Lotus Bank";
const PAYMENTS = [
  "Rs.249.00 debited from A/c XX4821 to CHAI CORNER on %. UPI Ref 635120098. - Lotus Bank",
  "INR 1,299.00 spent on Lotus Bank Card XX7730 at DAILY BASKET on %.",
  "Rs.85.00 debited from A/c XX4821 to METRO CARD on %. UPI Ref 635120611. - Lotus Bank",
  "Rs.430.00 debited from A/c XX4821 to BLUE DOOR BOOKS on %. UPI Ref 635121044. - Lotus Bank",
  "INR 640.50 spent on Lotus Bank Card XX7730 at NIMBU KITCHEN on %.",
];

const ORDERS = [
  { sender: "AD-KAGAZ", shop: "Kagaz Art", goods: "Gouache set", site: "kagaz.example" },
  { sender: "AD-TRLHD", shop: "Trailhead", goods: "Rain jacket", site: "trailhead.example" },
  { sender: "AD-MITTI", shop: "Mitti Home", goods: "Two clay mugs", site: "mitti.example" },
];

const CHATTER = [
  "Reached home, call you later",
  "Are you coming on Saturday or not?",
  "Aaj chai pe milte hain?",
  "Happy birthday yaar! 🎂",
  "Can you send me the photos from Sunday?",
  "Running ten minutes late, sorry",
  "ठीक है, कल मिलते हैं",
];

const pick = <Entry>(entries: readonly Entry[], at: number) =>
  entries[at % entries.length] as Entry;

/** As in "Thu 24 Dec". */
function dayName(day: Date): string {
  const [weekday, month] = day.toDateString().split(" ");
  return `${weekday} ${day.getDate()} ${month}`;
}

/** As in "24-12-26". */
const bankDate = (day: Date) =>
  [day.getDate(), day.getMonth() + 1, day.getFullYear() % 100]
    .map((part) => String(part).padStart(2, "0"))
    .join("-");

/**
 * The texts of the last weeks, the newest first. Each day's follow from its date, so that they are
 * the same ones whenever somebody looks.
 */
export function textsUntil(now: Date): StoredText[] {
  return Array.from({ length: DAYS }, (_, ago) =>
    textsOf(new Date(now.getFullYear(), now.getMonth(), now.getDate() - ago)),
  )
    .flat()
    .filter(({ time }) => time <= now.getTime());
}

type Arrival = [clock: string, sender: string, body: string];

function textsOf(day: Date): StoredText[] {
  const dayNumber = Date.UTC(day.getFullYear(), day.getMonth(), day.getDate()) / DAY_MS;
  const texts: Arrival[] = [
    // At midnight, so that there is something to tell of every day.
    ["00:00", BANK, SAVING],
    ["08:49", BANK, `${100_000 + ((dayNumber * 7919) % 900_000)} is your one-time code.`],
    ["08:50", BANK, pick(PAYMENTS, dayNumber)],
    ["10:15", FRIEND, pick(CHATTER, dayNumber)],
    ...parcelsOf(day, dayNumber),
  ];
  if (day.getDate() === 1) texts.push(["09:30", BANK, SALARY]);
  return texts
    .map(([clock, from, body], at) => {
      const [hours = 0, minutes] = clock.split(":").map(Number);
      return {
        id: dayNumber * 10 + at,
        time: new Date(day).setHours(hours, minutes),
        sender: from,
        body: body.replace("%", bankDate(day)),
      };
    })
    .sort(newestFirst);
}

/** An order takes three days: it ships, it travels, it arrives. */
function parcelsOf(day: Date, dayNumber: number): Arrival[] {
  const later = (days: number) =>
    dayName(new Date(day.getFullYear(), day.getMonth(), day.getDate() + days));
  const orderNumber = Math.floor(dayNumber / 3);
  const { sender, shop, goods, site } = pick(ORDERS, orderNumber);
  const order = `${shop}: your order "${goods}"`;
  const track = `Track: https://${site}/t/${orderNumber}`;
  const delay = `Your parcel 77KX is delayed. New date: ${later(3)}. - Northwind Courier`;
  const groceries = `Daily Basket: your order ${dayNumber} was delivered at 6:40 pm.`;
  const days: Arrival[][] = [
    [["10:15", sender, `${order} has shipped and arrives ${later(2)}. ${track}`]],
    [
      orderNumber % 2 ? ["10:15", BANK, REFUND] : ["10:15", "VK-NWIND", delay],
      ["18:40", "AD-BASKET", groceries],
    ],
    [
      ["10:15", sender, `${order} is out for delivery today.`],
      ["18:40", sender, `${order} was delivered at 6:40 pm.`],
    ],
  ];
  return pick(days, dayNumber);
}

export const newestFirst = (one: StoredText, other: StoredText) =>
  other.time - one.time || other.id - one.id;
