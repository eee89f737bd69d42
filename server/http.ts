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

/** One page of a list, newest first. The cursor is the id of the last item that was handed out. */
export function pageOf<Item extends { id: string }>(
  list: Item[],
  before: string | undefined,
  limit: number,
): Page<Item> {
  const last = list.findIndex((item) => item.id === before);
  // A cursor whose item is gone ends the list: beginning anew would repeat what the app holds.
  const start = before && last < 0 ? list.length : last + 1;
  const items = list.slice(start, start + limit);
  const more = start + limit < list.length;
  return { items, next_cursor: more ? (items.at(-1)?.id ?? null) : null, total: list.length };
}
