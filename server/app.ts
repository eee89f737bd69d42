/*
 * Puts the server together from a run, which is a world with its request log, planned answers and
 * routes. The outer router takes /local for itself and passes other requests to the current run,
 * where they go through the middleware of start() and then the routes of answerFor(). Hono runs
 * handlers in the order they were added, so the order of the calls below is part of the behaviour.
 * A reset replaces the run as a whole.
 */
import { cors } from "hono/cors";
import { HTTPException } from "hono/http-exception";
import { analyzerRoutes } from "./analyzer/analyses";
import { appConfigRoutes } from "./app-config";
import { avatarRoutes } from "./assistant/avatar";
import { connectionRoutes } from "./assistant/connections";
import { gmailRoutes } from "./assistant/gmail";
import { talkRoutes } from "./assistant/talk";
import { balanceRoutes } from "./balances";
import { battleRoutes } from "./battlezone/battles";
import { bookingRoutes } from "./battlezone/bookings";
import { communityRoutes } from "./battlezone/communities";
import { fighterRoutes } from "./battlezone/fighters";
import { practiceRoutes } from "./battlezone/practice";
import { staffRoutes } from "./battlezone/staff";
import { zoneRoutes } from "./battlezone/zones/zones";
import { createControls, type Run } from "./controls";
import type { LocalServer, LoggedRequest } from "./controls.types";
import { deviceKeyRoutes, requireDeviceKey } from "./device-keys";
import { libraryRoutes } from "./finds/routes";
import { friendNoticeRoutes } from "./friend-notices";
import { friendRoutes } from "./friends";
import { createRoutes, type Routes } from "./http";
import { identityRoutes } from "./identity";
import { readsLag } from "./lagging-reads";
import { takeLiveLine } from "./live/lines";
import { localRoutes } from "./local";
import { hasManners } from "./manners";
import { meRoutes } from "./me";
import { pageRoutes } from "./pages";
import { personaRoutes } from "./persona";
import { pictureRoutes } from "./pictures/pictures";
import { answersFirst, createPlannedAnswers } from "./planned-answers";
import { writesLog } from "./request-log";
import { suggestRoutes } from "./suggest";
import { threadRoutes } from "./threads";
import { userConfigRoutes } from "./user-config";
import { takeInterview } from "./voice/interviewer";
import { voiceTokenRoutes } from "./voice/tokens";
import { createWorld, type World } from "./world";

/** What answers the calls of signed-in devices, with paths as they stand after /api/v1. */
const FEATURES: ((world: World) => Routes)[] = [
  meRoutes,
  userConfigRoutes,
  personaRoutes,
  voiceTokenRoutes,
  threadRoutes,
  suggestRoutes,
  balanceRoutes,
  battleRoutes,
  bookingRoutes,
  fighterRoutes,
  communityRoutes,
  practiceRoutes,
  zoneRoutes,
  libraryRoutes,
  friendRoutes,
  friendNoticeRoutes,
  analyzerRoutes,
  connectionRoutes,
  avatarRoutes,
  talkRoutes,
];

/** At pace 1 the server is as slow as the real one, at 0 it never waits. */
export function createServer({ pace = 0 } = {}): LocalServer {
  // Read this afresh at each use and don't keep a copy: after a reset, an old run would still
  // answer from the old world. The closures below and the getter given to the controls do so.
  let run = start(pace);
  const reset = () => {
    run = start(pace);
  };
  const controls = createControls(() => run, reset);

  const entry = createRoutes();
  // Mounted outside the run, so these calls need no device key and aren't logged. It has to come
  // before the "*" route, which would take them too.
  entry.route("/local", localRoutes(controls));
  entry.all("*", (context) => run.routes.fetch(context.req.raw));
  return {
    fetch: (request) => unlessAborted(request.signal, entry.fetch(request)),
    connect: (address, line) => takeInterview(run.world, address, line),
    joinLive: (address, line) => takeLiveLine(run.world, address, line),
    controls,
  };
}

function start(pace: number): Run & { routes: Routes } {
  const world = createWorld(Date.now, pace);
  const log: LoggedRequest[] = [];
  const answers = createPlannedAnswers();

  const routes = createRoutes();
  // Outermost, so it also covers planned answers. Browsers hide the Date header from scripts of
  // other origins unless it is exposed.
  routes.use(cors({ origin: "*", exposeHeaders: ["Date"] }), async (context, next) => {
    await next();
    // Tells the world's time, which the controls can move, and not the machine's. It is set after
    // next(), when there is a response to put it on.
    context.header("Date", new Date(world.clock.now()).toUTCString());
  });
  // The log wraps the planned answers, so that these are logged as well.
  routes.use(writesLog(log), answersFirst(answers), hasManners(world));
  // Routes for a copy of the world go on a fresh router, without the log and the planned answers
  // of this one.
  routes.use(readsLag(world, (copy) => answerFor(createRoutes(), copy)));
  return { world, log, answers, routes: answerFor(routes, world) };
}

function answerFor(routes: Routes, world: World): Routes {
  routes.onError((error, context) => {
    // These are refusals meant for the caller, so their message is passed on. Other errors go to
    // the console, and the caller gets a general sentence.
    if (error instanceof HTTPException) {
      return context.json({ detail: error.message }, error.status);
    }
    console.error(error);
    return context.json({ detail: "Something went wrong on our side. Please try again." }, 500);
  });
  routes.notFound((context) => context.json({ detail: "There is nothing here." }, 404));
  routes.use((_, next) => {
    world.clock.runDue();
    return next();
  });

  routes.route("/", pageRoutes());
  routes.route("/", pictureRoutes());
  routes.route("/", gmailRoutes(world));
  routes.route("/v1", identityRoutes(world));
  // What is added before the key check below can answer without a key, as app-config does.
  routes.route("/api/v1", appConfigRoutes(world));
  routes.route("/api/v1", deviceKeyRoutes(world));
  routes.route("/api/v1", staffRoutes(world));
  // Covers paths that no route knows, too: they answer 401 without a key.
  routes.use("/api/v1/*", requireDeviceKey(world));
  for (const feature of FEATURES) routes.route("/api/v1", feature(world));
  return routes;
}

/** A caller who gives up is let go, also while an answer never comes. */
async function unlessAborted(signal: AbortSignal, answer: Response | Promise<Response>) {
  // A placeholder for the type checker; the promise below replaces it at once, as its executor
  // runs synchronously.
  let giveUp = () => {};
  const aborted = new Promise<never>((_, reject) => {
    giveUp = () => reject(signal.reason);
  });
  // A signal that is already aborted fires no further event, so the listener alone would miss it.
  if (signal.aborted) giveUp();
  signal.addEventListener("abort", giveUp);
  try {
    // Losing the race doesn't stop the server's work; only the caller stops waiting for it.
    return await Promise.race([answer, aborted]);
  } finally {
    signal.removeEventListener("abort", giveUp);
  }
}
