import { HTTPException } from "hono/http-exception";
import type { ContentfulStatusCode } from "hono/utils/http-status";

/** Ends the request with a sentence that the app shows to the user. */
export function refuse(status: ContentfulStatusCode, detail: string): never {
  throw new HTTPException(status, { message: detail });
}
