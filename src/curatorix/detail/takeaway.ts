/** A line of insight; its title is "" when it has none. */
export interface Takeaway {
  title: string;
  body: string;
}

/** A longer beginning is a sentence with a colon in it, and no title. */
const LONGEST_TITLE = 47;

export function parseTakeaway(line: string): Takeaway {
  const text = line.trim();
  const colon = text.indexOf(":");
  if (colon < 1 || colon > LONGEST_TITLE) return { title: "", body: text };
  return { title: text.slice(0, colon).trim(), body: text.slice(colon + 1).trim() };
}

export const takeawayLine = ({ title, body }: Takeaway): string =>
  (title ? `${title}: ${body}` : body).trim();
