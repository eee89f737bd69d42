import type { PostingPack } from "../analyses-client";

const SCORES = ["Hook", "Pacing", "Clarity", "Call to action"] as const;

/** How good a post is; 0 stands for what the server hasn't scored. */
export interface RoastScores {
  /** Out of 100. */
  viral: number;
  /** Each out of 10. */
  parts: readonly { name: (typeof SCORES)[number]; score: number }[];
}

/** Null without a single score. */
export function roastFromPack(pack?: PostingPack): RoastScores | null {
  if (!pack) return null;
  const { hook, pacing, clarity, cta } = pack.scores;
  const viral = wholeScore(pack.viral_score);
  const parts = [hook, pacing, clarity, cta].map((score, i) => ({
    name: SCORES[i],
    score: wholeScore(score),
  }));
  return viral > 0 || parts.some(({ score }) => score > 0) ? { viral, parts } : null;
}

const wholeScore = (score: number): number =>
  Number.isFinite(score) && score >= 1 ? Math.round(score) : 0;

/** "Viral score: 72/100", "Hook: 8/10"; parts without a score are left out. */
export const scoreLines = ({ viral, parts }: RoastScores): string[] => [
  `Viral score: ${viral}/100`,
  ...parts.filter(({ score }) => score > 0).map(({ name, score }) => `${name}: ${score}/10`),
];
