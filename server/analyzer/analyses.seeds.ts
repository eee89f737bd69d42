import { ASHA, ZOYA } from "../accounts.seeds";
import { DAY, HOUR, MINUTE } from "../clock";
import type { SourceName } from "../finds/finds.seeds";

export interface SeededAnalysis {
  age: number;
  /** What was analyzed: a known link, or a file from the phone. */
  source?: SourceName;
  file?: { title: string; topic: string; kind: "image" | "video"; picture: string };
  /** How it ended, unless it is ready. */
  status?: "running" | "failed" | "cancelled";
}

const ASHAS_LATEST: SeededAnalysis[] = [
  {
    age: MINUTE,
    status: "running",
    file: {
      title: "Painting a monsoon window",
      topic: "Gouache",
      kind: "video",
      picture: "street-1",
    },
  },
  { age: 3 * HOUR, source: "ragiDosa" },
  {
    age: 8 * HOUR,
    file: { title: "Studio table, Sunday", topic: "Studio", kind: "image", picture: "desk-2" },
  },
  {
    age: 22 * HOUR,
    status: "failed",
    file: { title: "Choir in a stairwell", topic: "", kind: "video", picture: "rooftops-1" },
  },
  { age: 2 * DAY, source: "nightMarket" },
  {
    age: 3 * DAY,
    status: "cancelled",
    file: { title: "Fern in four colours", topic: "Plants", kind: "video", picture: "plant-3" },
  },
  { age: 4 * DAY, source: "brushPen" },
  { age: 6 * DAY, source: "coracle" },
];

const ASHAS_EARLIER: SourceName[] = [
  "gouacheSky",
  "tiramisu",
  "hampiOnFoot",
  "repotFern",
  "drawingCafe",
  "pepperRasam",
  "thumbMug",
  "savandurga",
  "radioSynth",
  "kindKnees",
  "sameTree",
  "posterPainters",
  "focaccia",
  "quietTram",
  "halfFrame",
  "squeakyCrank",
  "gokarna",
  "mangoCake",
];

/** The latest first. */
export const ANALYSES: Record<string, SeededAnalysis[]> = {
  [ASHA]: [
    ...ASHAS_LATEST,
    ...ASHAS_EARLIER.map((source, index) => ({ source, age: (8 + index * 3) * DAY })),
  ],
  [ZOYA]: [
    { age: 5 * DAY, source: "falseFriends" },
    { age: 9 * DAY, source: "tomatoRice", status: "failed" },
  ],
};
