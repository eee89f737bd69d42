/*
 * Gives a middleware that puts an entry for the request into the array it was handed, runs the
 * handlers, and then completes the entry with their status. Headers outside a short list are left
 * out, and the values of some fields are masked before the entry is stored.
 */
import type { HonoRequest, MiddlewareHandler } from "hono";
import type { LoggedRequest } from "./controls.types";
import { isRecord } from "./http";

const KEPT_REQUESTS = 1000;
const KEPT_HEADERS = ["Accept", "Content-Type", "X-Kiru-Push-Token"];
const SECRETS = new Set(["password", "idToken", "postBody"]);
const HIDDEN = "[hidden]";

export function writesLog(log: LoggedRequest[]): MiddlewareHandler {
  return async (context, next) => {
    const entry: LoggedRequest = {
      method: context.req.method,
      path: context.req.path,
      query: context.req.query(),
      headers: readHeaders(context.req),
      body: await readBody(context.req),
      status: 0,
    };
    // Goes in before the handlers run, so status 0 means that the answer is still pending. Line
    // order matters: the same object gets its status after next().
    log.push(entry);
    // Drops the oldest entry in place, so whoever holds the array keeps seeing the current log.
    if (log.length > KEPT_REQUESTS) log.shift();
    await next();
    entry.status = context.res.status;
  };
}

function readHeaders(request: HonoRequest): Record<string, string> {
  const headers: Record<string, string> = {};
  for (const name of KEPT_HEADERS) {
    const value = request.header(name);
    if (value) headers[name] = value;
  }
  if (request.header("Authorization")) headers.Authorization = HIDDEN;
  return headers;
}

async function readBody(request: HonoRequest): Promise<unknown> {
  if (request.header("Content-Type")?.startsWith("multipart/")) {
    const form = Object.entries(await request.parseBody());
    return Object.fromEntries(
      form.map(([name, value]) => [name, typeof value === "string" ? value : value.name]),
    );
  }
  // Hono keeps the body it has read, so handlers can read it again.
  const text = await request.text();
  try {
    const body: unknown = JSON.parse(text);
    if (!isRecord(body)) return body;
    return Object.fromEntries(
      Object.entries(body).map(([name, value]) => [name, SECRETS.has(name) ? HIDDEN : value]),
    );
  } catch {
    // Whatever isn't JSON is logged as it came, an empty body as an empty string.
    return text;
  }
}
