import type { JobProgress } from "./types";

/** A running analysis: what is being done, how far it is, and a way to stop it. */
export function ProgressBlock(_: { progress: JobProgress }) {
  return null;
}
