import { isBeingRead, type SingleFind } from "../../services/finds/find";

/** A new analysis was asked for: until it shows, the server may go on telling of the old one. */
export interface ReanalyseWatch {
  started: number;
  /** Of the old analysis; "" once the server was seen at work, as then any other is the new one. */
  fingerprint: string;
}

const LONGEST_WAIT_MS = 30_000;

export const analysisFingerprint = ({ analysis, summary, title }: SingleFind): string =>
  JSON.stringify({
    status: analysis?.status ?? "",
    summary,
    title,
    payload: analysis?.payload ?? null,
  });

export const startWatch = (find: SingleFind, now: number): ReanalyseWatch => ({
  started: now,
  fingerprint: analysisFingerprint(find),
});

/** What the server's next answer means: there is the new analysis, or none came in time. */
export function watchAnswer(
  watch: ReanalyseWatch,
  find: SingleFind,
  now: number,
): ReanalyseWatch | "renewed" | "given up" {
  if (isBeingRead(find)) return { ...watch, fingerprint: "" };
  if (analysisFingerprint(find) !== watch.fingerprint) return "renewed";
  return now - watch.started > LONGEST_WAIT_MS ? "given up" : watch;
}

/** The find as it shows while its new analysis is awaited. */
export const withRunning = (find: SingleFind): SingleFind => ({
  ...find,
  analysis: { ...find.analysis, status: "running" },
});
