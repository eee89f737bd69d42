import type { Reading } from "../finds/reading";

/** A post, a photo or a clip, of which the analyzer makes a posting pack. */
export interface Analysis {
  id: string;
  /** "image" or "video" for a file from the phone. */
  kind: "link" | "image" | "video";
  /** Of a post; "" for a file. */
  url: string;
  filename: string;
  notes: string;
  created_at: string;
  /** The work counts from here. */
  startedAt: number;
  reading: Reading;
  /** The stages that fail, if any. */
  failing: readonly string[];
  /** When the user stopped it. */
  stoppedAt?: number;
  /** A photo as it was sent. */
  photo?: { bytes: ArrayBuffer; type: string };
}
