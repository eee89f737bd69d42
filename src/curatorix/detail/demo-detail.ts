import { PUBLIC_ORIGIN } from "../../services/http/api-servers";
import type { Takeaway } from "./takeaway";

const takeaways: Takeaway[] = [
  { title: "Start early", body: "The lanes are empty until eight" },
  { title: "Shoes", body: "Ones that may get wet, and will" },
  { title: "Halfway", body: "The tea stall under the banyan has the only dry bench" },
  { title: "Camera", body: "Wait for the puddles to settle, then look down" },
  { title: "Way back", body: "Follow the water; it knows the slope" },
];

/** What the sample find shows where the server knows nothing of it. */
export const FIND_DETAIL_DEMO = {
  /** Also stands where a shelf isn't known yet. */
  shelf: "Saved",
  duration: "0:42",
  resolution: "1080 × 1920",
  title: "Monsoon",
  handle: "@slowstreets",
  when: "Jun 14, 2026",
  host: "instagram.com",
  summary:
    "A slow walk through the old town while the first rain of the year comes down. Nobody hurries, and the light is worth it.",
  takeaways,
  imageUrl: `${PUBLIC_ORIGIN}/pictures/street-4.png`,
};
