import { hexChannels } from "./look/hex-color";
import { softly } from "./look/palette";

/** The colours of a number of cells, on the straight way from the primary colour to lavender. */
export function rippleColors(primary: string, cells: number): string[] {
  const from = hexChannels(primary);
  const to = hexChannels(softly.lavender);
  return Array.from({ length: cells }, (_, cell) => {
    if (!from || !to) return primary;
    const way = cell / (cells - 1);
    const mixed = from.map((channel, i) => Math.round(channel + ((to[i] ?? 0) - channel) * way));
    return `#${mixed.map((channel) => channel.toString(16).padStart(2, "0")).join("")}`;
  });
}
