export interface Card {
  title: string;
  detail?: string;
  /** A web address, or a place in the app: "kiru://find/…", "kiru://person/…". */
  url?: string;
  /** "find:…", "portrait:…" or a web address. */
  image?: string;
}

/** Some words with cards below them. The app draws cards from two on; one alone is told in words. */
export function withCards(intro: string, cards: Card[]): string {
  if (cards.length > 1) return `${intro}\n[[cards]]${JSON.stringify(cards)}[[/cards]]`;
  const lines = cards.flatMap(({ title, detail = "", url }) => [
    `**${title}**`,
    detail,
    url?.startsWith("http") ? url : "",
  ]);
  return [intro, ...lines.filter(Boolean)].join("\n").trim();
}
