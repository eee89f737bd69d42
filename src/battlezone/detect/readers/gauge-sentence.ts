/*
 * Puts a gauge into words: for each slot, in the order of `GAUGE_SLOTS`, its label and the word
 * for its level.
 */
import { GAUGE_SLOTS, type GaugeKind, gaugeDock, gaugeWord } from "../gauge/gauge-dial";
import type { GaugeLevels } from "../gauge/gauge-levels";

/** "Distance good. Light settling. Frame weak" */
export function gaugeSentence(levels: GaugeLevels, kind: GaugeKind): string {
  const { labels, scales } = gaugeDock(kind);
  return GAUGE_SLOTS.map((slot) => `${labels[slot]} ${gaugeWord(levels[slot], scales[slot])}`).join(
    ". ",
  );
}
