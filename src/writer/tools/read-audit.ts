import type { Answer } from "./outcome";

interface Audit {
  /** How much of the draft reads like an assistant's. */
  verdict: string;
  natural: string;
  softer: string;
  /** The versions to step through. */
  alternatives: string[];
}

/**
 * Sorts an answer by the roles that its tones name. A server that names none is taken at its order:
 * the first line judges and counts as a version too.
 */
export function readAudit({ results, reminder }: Answer): Audit {
  const inRole = (role: string) => results.find(({ tone }) => tone.toLowerCase() === role)?.text;
  const at = (position: number) => results[position]?.text ?? "";
  return {
    verdict: reminder || inRole("verdict") || at(0),
    natural: inRole("natural") || at(1),
    softer: inRole("softer") || at(2),
    alternatives: results
      .filter(({ tone }) => tone.toLowerCase() !== "verdict")
      .map(({ text }) => text),
  };
}
