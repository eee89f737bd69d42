import { plain } from "../writer/polish";

/** How somebody is told to pass something on, and what is then said to the other person. */
const SAYINGS: [order: RegExp, said: string][] = [
  [/^(?:that|saying(?: that)?) /i, ""],
  [/^(?:if|whether) (?:he|she|they)(?: is|'s| are|'re) /i, "are you "],
  [/^(?:if|whether) (?:he|she|they) (can|could|will|would|has|have) /i, "$1 you "],
  [/^(?:if|whether) (?:he|she|they) (?:wants?|needs?|likes?) /i, "would you like "],
  [/^(?:if|whether) (I|we|you) (can|could|should) /i, "$2 $1 "],
  [/^(?:if|whether) /i, "do you know if "],
  [/^(?:about|regarding) /i, "do you have a moment to talk about "],
  [/^to /i, "could you "],
];
const ASKS = /^(?:are|can|could|will|would|has|have|do|should) (?:you|I|we)\b/i;

const VERBS: Record<string, (what: string) => string> = {
  thank: (what) => `thank you${what && ` ${what}`}!`,
  wish: (what) => `${what.replace(/^an? /i, "")}!`,
  invite: (what) => `would you like to come ${what}?`,
  remind: (what) => `a small reminder: ${what.replace(/^(?:to|about|that) /i, "")}`,
};

/** What to say to somebody after "tell Kabir": "that I'm late", "if he is free", "about Sunday". */
export function sayingOf(whole: string): string {
  const order = whole.replace(/^(?:and )?(?:ask|tell)(?:ing)? (?:(?:him|her|them) )?/i, "");
  const [form, said] = SAYINGS.find(([entry]) => entry.test(order)) ?? [/^/, ""];
  const saying = order.replace(form, said).replace(/^has you/i, "have you");
  return ASKS.test(saying) ? saying.replace(/[.?!]*$/, "?") : saying;
}

/** The message that an order asks for: "tell Kabir I'm late" becomes "Hey Kabir, I'm late." */
export function messageFrom(whole: string): string {
  const order = whole
    .trim()
    .replace(/^say (.+?) to ((?:my |our )?\S+)/i, "tell $2 $1")
    .replace(/^for (?=my |our |\p{Lu})/u, "to ");
  const asked =
    /^(?:to )?(?:(tell|ask|thank|wish|invite|remind|text) )?(?:(my|our|the) )?((?:\w+\. )?[\p{L}\p{M}'’-]+)[,:]?\s*(.*)$/isu.exec(
      order,
    );
  const isAddressed = asked && (asked[1] || /^to /i.test(order));
  if (!isAddressed) return plain(order);
  const [, verb = "", owner, name, what] = asked;
  const greeting = owner ? "Hey" : `Hey ${name.charAt(0).toUpperCase()}${name.slice(1)}`;
  const say = VERBS[verb.toLowerCase()] ?? sayingOf;
  return plain(`${greeting}, ${say(what) || "do you have a moment?"}`);
}
