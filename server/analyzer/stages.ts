/*
 * Works out from the clock how far an analysis is, without timers or stored progress. workOn lays
 * the stages end to end from startedAt and walks them until one lies in the future, so the same
 * times give the same answer.
 */
import { SECOND } from "../clock";
import type { Analysis } from "./analysis";

interface Stage {
  id: string;
  title: string;
  /** What it says while it runs, and once it has failed. */
  detail: string;
  failed: string;
  seconds: number;
}

/**
 * They run in this order, 10 seconds in all, or 7 for a photo, which has no sound. The ids are
 * also looked up by name, in failing and for "read" in analyses.ts.
 */
const STAGES: Stage[] = [
  stage("ingest", "Look", "Taking a first look", "It could not be opened.", 1.5),
  stage("read", "Read", "Reading what it is about", "This post is private or gone.", 1.5),
  stage("audio", "Listen", "Listening to the sound", "The sound could not be read.", 1.5),
  stage(
    "transcript",
    "Write down",
    "Writing down what is said",
    "Nobody could be understood.",
    1.5,
  ),
  stage("ocr", "Text", "Reading the text on screen", "The picture is too dark to read.", 1),
  stage(
    "pack",
    "Advise",
    "Writing your posting pack",
    "The posting pack could not be written.",
    2.5,
  ),
  stage("finish", "Finish", "Putting it in order", "The pack could not be kept.", 0.5),
];

/**
 * A declaration, so that STAGES above can already call it.
 */
function stage(id: string, title: string, detail: string, failed: string, seconds: number): Stage {
  return { id, title, detail, failed, seconds };
}

const HAS_SOUND = ["audio", "transcript"];
/** Before the work begins. */
const QUEUE_MS = 0.5 * SECOND;

/** How far an analysis is: a stage is listed once it has begun. */
export function workOn({ kind, startedAt, failing, stoppedAt }: Analysis, time: number) {
  // A stop freezes the time, and the stage then under way stays listed as running.
  const now = Math.min(time, stoppedAt ?? time);
  let begins = startedAt + QUEUE_MS;
  const stages = [];
  let status = "pending";
  for (const { id, title, detail, failed, seconds } of STAGES) {
    if (kind === "image" && HAS_SOUND.includes(id)) continue;
    if (now < begins) break;
    const ends = begins + seconds * SECOND;
    const state = failing.includes(id) && now >= ends ? "failed" : now < ends ? "running" : "done";
    stages.push({ id, title, status: state, detail: state === "failed" ? failed : detail });
    // Only the last id in failing ends the work: with "audio" and "ocr", the sound fails, the work
    // goes on, and the text ends it.
    if (state === "failed" && id === failing.at(-1)) return { status: "failed", stages };
    status = id === "finish" && state === "done" ? "ready" : "running";
    begins = ends;
  }
  // A failure before the stop has already returned above, and stays "failed".
  return { status: stoppedAt === undefined ? status : "cancelled", stages };
}
