import type { MiddlewareHandler } from "hono";
import { HTTPException } from "hono/http-exception";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import type { Manners } from "./controls.types";
import { isRecord } from "./http";
import { withoutOptional } from "./optional-members";
import { stateOf, type World } from "./world";

/** Who hasn't told anything about themselves has none. */
const OWN_PERSONA = "/api/v1/persona/me";

const AS_USUAL: Manners = {
  lagMs: 0,
  keyLagMs: 0,
  keysAwayMs: 0,
  leavesOut: false,
  refuses: [],
};

export const mannersOf = stateOf((world) => ({ ...AS_USUAL, since: world.clock.now() }));

export function behave(world: World, manners: Partial<Manners>): void {
  Object.assign(mannersOf(world), AS_USUAL, manners, { since: world.clock.now() });
  world.copies = [];
}

/** Whether a good device key is refused all the same. */
export function refusesKey(world: World, method: string, issuedAt: number): boolean {
  const { keyLagMs, keysAwayMs, since } = mannersOf(world);
  // Nothing lasts longer because a test has set the clock back.
  const isWithin = (ms: number, start: number) => {
    const passed = world.clock.now() - start;
    return passed >= 0 && passed < ms;
  };
  return isWithin(keysAwayMs, since) || (method === "GET" && isWithin(keyLagMs, issuedAt));
}

/** Refuses what it is told to refuse, and keeps to itself what an answer needn't hold. */
export function hasManners(world: World): MiddlewareHandler {
  return async (context, next) => {
    const { refuses, leavesOut } = mannersOf(world);
    const { method, path } = context.req;
    const refusal = refuses.find(
      (entry) => (entry.method ?? "GET") === method && isLike(path, entry.path),
    );
    if (refusal) {
      throw new HTTPException(refusal.status as ContentfulStatusCode, { message: "Not today." });
    }
    await next();
    const isJson = context.res.headers.get("Content-Type")?.startsWith("application/json");
    if (!leavesOut || !context.res.ok || !isJson || !path.startsWith("/api/v1/")) return;
    const body = withoutOptional(await context.res.json());
    const isNobody = path === OWN_PERSONA && !(isRecord(body) && body.source);
    context.res = isNobody
      ? Response.json({ detail: "There is no persona yet." }, { status: 404 })
      : Response.json(body, { status: context.res.status });
  };
}

/** A "*" in a pattern stands for anything. */
function isLike(path: string, pattern: string): boolean {
  const parts = pattern.split("*").map((part) => part.replace(/[.+?^$()[\]{}|\\]/g, "\\$&"));
  return new RegExp(`^${parts.join(".*")}$`).test(path);
}
