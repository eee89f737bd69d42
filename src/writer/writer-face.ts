/** The writer's tools. */
export const WRITER_FACES = [
  "grammar",
  "rewrite",
  "rephrase",
  "translate",
  "detect",
  "humanize",
] as const;

export type WriterFace = (typeof WRITER_FACES)[number];
