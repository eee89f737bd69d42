import { type Context, Hono } from "hono";
import type { Account } from "./accounts";
import { refuse } from "./refuse";

export interface Env {
  Variables: { account: Account };
}

export type RequestContext = Context<Env>;

export function createRoutes() {
  return new Hono<Env>();
}

export type Routes = ReturnType<typeof createRoutes>;

/** Who is asking. Every path under /api/v1 that needs a device key has an account. */
export function accountOf(context: RequestContext): Account {
  return context.get("account");
}

export function bearerOf(context: RequestContext): string {
  return context.req.header("Authorization")?.match(/^Bearer (.+)$/)?.[1] ?? "";
}

export type Fields = Record<string, unknown>;

/** The request's JSON record; an empty body counts as one without members. */
export async function bodyOf(context: RequestContext): Promise<Fields> {
  const text = await context.req.text();
  try {
    const body: unknown = JSON.parse(text || "{}");
    if (isRecord(body)) return body;
  } catch {
    // Refused below, like every other body that is no record.
  }
  return refuse(400, "The request could not be read.");
}

export function isRecord(value: unknown): value is Fields {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

export function textOf(value: unknown): string {
  return typeof value === "string" ? value : "";
}

export function textsOf(value: unknown): string[] {
  return Array.isArray(value) ? value.filter((entry) => typeof entry === "string") : [];
}

interface Page<Item> {
  items: Item[];
  next_cursor: string | null;
  total: number;
}

/**
 * One page of a list, newest first. The cursor is the id of the last item that was handed out, with
 * the number of those to come.
 */
export function pageOf<Item extends { id: string }>(
  list: Item[],
  before: string | undefined,
  limit: number,
): Page<Item> {
  const start = before ? placeAfter(list, before) : 0;
  const items = list.slice(start, start + limit);
  const toCome = list.length - start - items.length;
  const last = items.at(-1);
  const next_cursor = last && toCome > 0 ? `${last.id}~${toCome}` : null;
  return { items, next_cursor, total: list.length };
}

/** By the next call, the last item seen can be gone or back on top: then the number tells the place. */
function placeAfter(list: { id: string }[], cursor: string): number {
  const [id, toCome] = cursor.split("~");
  const place = list.findIndex((item) => item.id === id) + 1;
  // The app makes the first cursor of some lists by itself, from an id alone.
  if (toCome === undefined) return place || list.length;
  return Math.max(place, list.length - Number(toCome));
}
