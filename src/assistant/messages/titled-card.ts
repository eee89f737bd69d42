import type { ReplyCard } from "../types";

/** A card as it is drawn: one that is no more than an address has that for its title. */
export const titledCard = (card: ReplyCard): ReplyCard =>
  card.title || !card.url ? card : { ...card, title: card.url.replace(/^https?:\/\//i, "") };
