import { createServer } from "./app";

/** The server behind the preview: as slow as the real one. */
export const server = createServer({ pace: 1 });
