const LEAD = "Best window:";

/** The hint on when to write: what stands out at its start, and the rest. */
export function splitWindowHint(hint: string): { lead: string; rest: string } {
  const text = hint.trim();
  const lead = text.slice(0, LEAD.length);
  return lead.toLowerCase() === LEAD.toLowerCase()
    ? { lead, rest: text.slice(LEAD.length).trimStart() }
    : { lead: LEAD, rest: text };
}
