/*
 * Answers questions about spending, the budget, payments, refunds and deliveries. `answerMoney`
 * picks the first topic whose pattern fits, and hands the question on only when the ledger is on;
 * null means that the text isn't about money. Sums and lists both go through `paymentsAskedFor`,
 * which narrows the payments to a period and a shop and also returns the words that describe this
 * choice, so that figures and wording agree.
 */
import type { Answer, Answerer, Question } from "./answer";
import { budgetOf, thisMonthOf } from "./budget";
import { type Card, withCards } from "./cards";
import { answerDeliveries } from "./deliveries";
import { ledgerOf } from "./ledger";
import { onlyMentions } from "./mentions";
import { periodIn } from "./periods";
import { dateName, phoneTime } from "./phone-time";
import { rupees } from "./rupees";
import { paymentsIn, shopIn, shopsOf, totalsOf } from "./spending";

/**
 * Limits the cards only; totals and counts still cover everything that was found.
 */
const SHOWN = 8;

/**
 * Each `send` comes back as a question, so it has to fit a pattern in `TOPICS`. Keep them in lower
 * case: `sumUp` compares them with the lowered text.
 */
const CHIPS = {
  week: { label: "This week", send: "what did I spend this week" },
  month: { label: "This month", send: "what did I spend this month" },
  payments: { label: "My payments", send: "list my payments" },
  budget: { label: "My budget", send: "how's my budget" },
};

/** The first that fits counts. */
const TOPICS: [asked: RegExp, answer: (question: Question) => Answer][] = [
  [
    /\b(?:my|the|monthly|our) budget\b|\bbudget left\b|\bhow much\b.*\bleft\b|^budget\W*$/i,
    aboutBudget,
  ],
  [/\brefund(?:s|ed)?\b|\bmoney back\b/i, (question) => listed("refund", question)],
  [
    /\b(?:list|show|see|which|latest|last|recent)\b.*\b(?:payments?|transactions?|purchases?|expenses)\b|^(?:my )?(?:payments|transactions)\b/i,
    (question) => listed("payment", question),
  ],
  [
    /\b(?:spent|spendings?|expenses?|payments?|transactions?|purchases?)\b|\b(?:I|we|my) (?:spend|pay|paid|buy|bought)\b/i,
    sumUp,
  ],
  [
    /\b(?:deliver(?:y|ies|ed)|parcels?|packages?|shipments?|orders)\b|\b(?:my|an?|any|the) (?:\S+ )?order\b(?! of)|\border (?:no\.? |number )?#?\d|\btracking\b|\banything arriving\b/i,
    answerDeliveries,
  ],
];

/** Spending, the budget, payments and deliveries, out of the texts that the phone has sent. */
export const answerMoney: Answerer = (question) => {
  const { text, world, account } = question;
  if (onlyMentions(text)) return null;
  // Order decides here. "List my payments" also fits the pattern for sums, and gets a list only
  // because the pattern for lists stands before it.
  const topic = TOPICS.find(([asked]) => asked.test(text));
  if (!topic) return null;
  // Checked after the topic, so that only somebody who asks about money is told to allow the
  // texts.
  if (!ledgerOf(world, account).isOn) {
    return {
      body: "I can't see your payment and delivery texts yet. Tap **Texts** above, allow them, and ask me again.",
    };
  }
  return topic[1](question);
};

function aboutBudget({ text, world, account }: Question): Answer {
  const { amount } = budgetOf(world, account);
  const { spent, refunded, cost } = thisMonthOf(world, account);
  // Without a budget there is nothing to compare with. An order to change it also ends here, since
  // the amount is set by a tap and not by this answer.
  if (!amount || /^(?:please )?(?:set|change|raise|lower|make|increase|reduce)\b/i.test(text)) {
    const how = amount
      ? "Tap the amount above to change your budget."
      : "You have no budget yet. Tap **Budget** above to set one.";
    return {
      body: `${how} This month has cost you ${rupees(cost)} so far.`,
      suggestions: [CHIPS.month],
    };
  }
  // Below zero when the month has cost more than the budget: 5000 less 6200 is -1200, shown as
  // 1200 with "Over". A budget that is used up exactly still says "Left", with zero.
  const left = amount - cost;
  const cards: Card[] = [
    { title: rupees(Math.abs(left)), detail: left < 0 ? "Over" : "Left" },
    { title: rupees(spent), detail: "Spent" },
    ...(refunded ? [{ title: rupees(refunded), detail: "Came back" }] : []),
    { title: rupees(amount), detail: "Budget" },
  ];
  const intro = left < 0 ? "You are over your budget this month:" : "Your budget this month:";
  return { body: withCards(intro, cards), suggestions: [CHIPS.month, CHIPS.payments] };
}

function sumUp(question: Question): Answer {
  // A question without days is about this month here, while `listed` passes no fallback and then
  // covers all payments.
  const { payments, about } = paymentsAskedFor(question, "this month");
  // Leaves out the chip whose text was just asked, so that a tap doesn't offer the same answer
  // again.
  const suggestions = [CHIPS.week, CHIPS.month, CHIPS.payments].filter(
    ({ send }) => send !== question.text.toLowerCase(),
  );
  const { spent, refunded } = totalsOf(payments);
  const back = refunded ? `\n${rupees(refunded)} came back.` : "";
  // Money may have come back although nothing was spent, so `back` is added here too. Returning
  // now also matters for the lines below, which take the first shop apart and would throw on an
  // empty list.
  if (!spent) return { body: nothingFound("payment", about) + back, suggestions };

  const total = `**${rupees(spent)}** spent${about}`;
  const shops = shopsOf(payments);
  const [{ shop }] = shops;
  if (shops.length === 1) {
    const where = shop && !about.includes(shop) ? `, at ${shop}` : "";
    return { body: `${total}${where}.${back}`, suggestions };
  }
  const cards = shops
    .slice(0, SHOWN)
    .map(({ shop: name, paise }) => ({ title: rupees(paise), detail: name || "Others" }));
  return { body: withCards(`${total}:${back}`, cards), suggestions };
}

function listed(what: "payment" | "refund", question: Question): Answer {
  const { payments: all, about } = paymentsAskedFor(question);
  // The ledger's payments include refunds, so each list has to keep its own kind: true for
  // "refund", false for "payment".
  const payments = all.filter(({ isRefund }) => isRefund === (what === "refund"));
  const suggestions = [CHIPS.month, CHIPS.budget];
  const count = payments.length;
  if (!count) return { body: nothingFound(what, about), suggestions };
  const cards = payments.slice(0, SHOWN).map(({ shop, paise, paidAt }) => ({
    title: shop || `A ${what}`,
    detail: `${rupees(paise)} on ${dateName(paidAt)}`,
  }));
  // `count` is taken before the cut to `SHOWN`: twelve payments are announced as 12, above eight
  // cards.
  const intro = count > 1 ? `${count} ${what}s${about}, the latest first:` : `One ${what}${about}:`;
  return { body: withCards(intro, cards), suggestions };
}

function nothingFound(what: string, about: string): string {
  // A question for "groceries" names no shop.
  const why = about.includes("“") ? " They only tell who was paid." : "";
  return `Your texts tell of no ${what}${about}.${why}`;
}

/** The payments of the days and the shop that a question names, and how to speak of them. */
function paymentsAskedFor({ text, world, account }: Question, otherwise = "") {
  const now = phoneTime(world, account);
  // `named` stays apart from the fallback, because only the days that stand in the text itself
  // leave a `rest` to search for a shop.
  const named = periodIn(text, now, "back");
  const period = named ?? periodIn(otherwise, now, "back");
  // Searches the text without its days, so that these can't pass for a shop. It looks through the
  // payments of all periods: a shop paid only last month is still recognised when the question is
  // about this week.
  const shop = shopIn(named?.rest ?? text, paymentsIn(world, account));
  return {
    payments: paymentsIn(world, account, period).filter(
      (payment) => !shop || payment.shop === shop,
    ),
    about: [shop && ` at ${shop}`, period && ` ${period.name}`].filter(Boolean).join(""),
  };
}
