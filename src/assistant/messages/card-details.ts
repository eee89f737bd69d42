import { rowAside } from "../reply/card-facts";
import type { ReplyCard } from "../types";

/** What stands below a title, and beside it: a fact, else the date. That joins the words when there is a fact. */
export function cardDetails(card: ReplyCard) {
  const { when = "" } = card;
  const { detail, fact } = rowAside(card);
  const words = [detail, fact && when].map((part) => part.trim()).filter(Boolean);
  return { detail: words.join(" · "), fact, date: fact ? "" : when };
}
