/*
 * Starts analyses of links and uploaded files, and lists, shows, stops, restarts and deletes them.
 * Each account has one list per world, the newest in front, which the routes change in place.
 * Progress is not stored: an analysis holds only when it started and perhaps stopped, and workOn
 * compares that with the world's clock at each request. So a client sees the work advance by
 * asking again, and packOf adds more to the answer as stages get done.
 */
import { type Account, accountStateOf, spendCredits } from "../accounts";
import { isoTime, MINUTE, SECOND } from "../clock";
import { idOfSaved } from "../finds/library";
import { linkIn, SOURCES } from "../finds/read-source";
import { pictureOf, type Source } from "../finds/reading";
import {
  accountOf,
  bodyOf,
  createRoutes,
  pageOf,
  type RequestContext,
  type Routes,
  textOf,
} from "../http";
import { pictureAnswer, pictureUrl } from "../pictures/pictures";
import { refuse } from "../refuse";
import type { World } from "../world";
import { ANALYSES, type SeededAnalysis } from "./analyses.seeds";
import type { Analysis } from "./analysis";
import { contextOf, postingPack, titleOf } from "./posting-pack";
import { readFile, readPost } from "./read-post";
import { workOn } from "./stages";

const PAGE = 12;
/**
 * In bytes; a file of exactly this size still passes.
 */
const LARGEST_FILE = 16_000_000;

/** What an account has had analyzed, the latest first. */
const analysesOf = accountStateOf(({ id }, world): Analysis[] =>
  (ANALYSES[id] ?? []).map((seed) => seededAnalysis(id, seed, world.clock.startedAt)),
);

/**
 * Turns a seed's age and status into times from which workOn arrives at that status. A seed needs
 * a file or a known source: with neither, readPost would get an empty url, which can't be parsed.
 */
function seededAnalysis(owner: string, seed: SeededAnalysis, now: number): Analysis {
  const { age, file, source, status } = seed;
  const post: Source | undefined = source && SOURCES[source];
  const kind = file?.kind ?? "link";
  const url = post?.url ?? "";
  // What the seed says of a file comes after the spread, so it wins over what readFile concludes
  // from the name.
  const read = file
    ? {
        ...readFile(file.title, file.kind, file.topic),
        title: file.title,
        topic: file.topic,
        picture: file.picture,
      }
    : readPost(url, "");
  // The whole work takes at most 10.5 seconds, so a start at least a minute ago has run its
  // course, even for a seed of age 0. A running one is a second in: half of that was the queue, so
  // its first stage is under way. A cancelled one stops after 4 seconds, when "read" is done and
  // the third stage is running.
  return {
    id: idOfSaved(owner, `analysis of ${read.title}`),
    kind,
    url,
    filename: file ? `${file.title}.${kind === "image" ? "jpg" : "mp4"}` : "",
    notes: "",
    created_at: isoTime(now - age),
    // One that is under way begins with the world.
    startedAt: status === "running" ? now - SECOND : now - Math.max(age, MINUTE),
    reading: read,
    failing: status === "failed" ? ["audio", "ocr"] : [],
    ...(status === "cancelled" && { stoppedAt: now - Math.max(age, MINUTE) + 4 * SECOND }),
  };
}

/** Analyzes posts and files of the account, and keeps what came of it. */
export function analyzerRoutes(world: World): Routes {
  const routes = createRoutes();
  const now = () => world.clock.now();

  /** The analysis in the address, if it is the caller's. */
  function analysisOf(context: RequestContext): Analysis {
    const analyses = analysesOf(world, accountOf(context));
    const id = context.req.param("id");
    // Only the caller's own list is searched, so the id of another account's analysis gets the
    // same 404 as an unknown one.
    return analyses.find((analysis) => analysis.id === id) ?? refuse(404, "This analysis is gone.");
  }

  // The credit is spent before anything is stored, so an error there leaves the list as it was.
  // Callers check their input first: a refused link or file costs nothing.
  function begin(account: Account, fields: Omit<Analysis, "id" | "created_at" | "startedAt">) {
    spendCredits(account, 1);
    const analysis: Analysis = {
      ...fields,
      id: crypto.randomUUID(),
      created_at: world.clock.isoNow(),
      startedAt: now(),
    };
    analysesOf(world, account).unshift(analysis);
    return analysis;
  }

  routes.get("/analyzer", (context) => {
    const analyses = analysesOf(world, accountOf(context));
    const page = pageOf(analyses, context.req.query("before"), PAGE);
    return context.json({
      ...page,
      items: page.items.map((entry) => itemOf(context, entry, now())),
    });
  });

  /** A link with "fail" in it ends like that, so that it can be seen. */
  routes.post("/analyzer", async (context) => {
    const body = await bodyOf(context);
    const url = linkIn(textOf(body.url));
    // readPost and titleOf both pass the url to new URL, which throws on what can't be parsed.
    if (!URL.canParse(url)) refuse(400, "Paste a link to a post.");
    const notes = textOf(body.notes);
    const analysis = begin(accountOf(context), {
      kind: "link",
      url,
      filename: "",
      notes,
      reading: readPost(url, notes),
      failing: /fail/i.test(url) ? ["read"] : [],
    });
    // Usually still "pending" without stages, as the queue lasts half a second.
    return context.json(packOf(context, analysis, now()));
  });

  routes.post("/analyzer/media", async (context) => {
    const { filename, notes, file } = await context.req.parseBody();
    if (!(file instanceof File)) return refuse(400, "There is no file in this upload.");
    if (file.size > LARGEST_FILE) refuse(413, "This file is too large (max 16 MB).");
    // The type sent with the file decides, not its name: "image/png" gives "image",
    // "application/pdf" gives undefined and is refused below.
    const kind = /^(image|video)\//.exec(file.type)?.[1] as "image" | "video" | undefined;
    if (!kind) return refuse(415, "Choose a photo or a video.");
    const name = textOf(filename) || file.name;
    // Only a photo's bytes are kept, for the thumbnail route; of a clip nothing but the name, the
    // notes and the reading stays.
    const analysis = begin(accountOf(context), {
      kind,
      url: "",
      filename: name,
      notes: textOf(notes),
      reading: readFile(name, kind, textOf(notes)),
      failing: /fail/i.test(name) ? ["ocr"] : [],
      ...(kind === "image" && { photo: { bytes: await file.arrayBuffer(), type: file.type } }),
    });
    return context.json(packOf(context, analysis, now()));
  });

  routes.get("/analyzer/:id", (context) =>
    context.json(packOf(context, analysisOf(context), now())),
  );

  /** One that has ended stays as it is. */
  routes.post("/analyzer/:id/cancel", (context) => {
    const analysis = analysisOf(context);
    // workOn calls whatever has a stoppedAt "cancelled", unless it failed before, so setting it on
    // a finished analysis would take its pack away. A second cancel doesn't move the first stop
    // either.
    if (["pending", "running"].includes(workOn(analysis, now()).status)) analysis.stoppedAt = now();
    return context.json(packOf(context, analysis, now()));
  });

  routes.post("/analyzer/:id/regenerate", async (context) => {
    const analysis = analysisOf(context);
    const { notes } = await bodyOf(context);
    // Starts the same analysis over, with its id, created_at and place in the list. stoppedAt has
    // to go, or it would still count as cancelled. The reading stays, so new notes act through
    // postingPack alone, and what is in failing fails again.
    Object.assign(analysis, { notes: textOf(notes), startedAt: now(), stoppedAt: undefined });
    return context.json(packOf(context, analysis, now()));
  });

  routes.delete("/analyzer/:id", (context) => {
    const analyses = analysesOf(world, accountOf(context));
    // For an unknown id analysisOf refuses before splice runs; an index of -1 would remove the
    // last entry instead.
    analyses.splice(analyses.indexOf(analysisOf(context)), 1);
    return context.body(null, 204);
  });

  routes.get("/analyzer/:id/thumbnail", (context) => {
    const { photo, reading } = analysisOf(context);
    // The sent photo goes before the picture of the reading, which a photo has as well.
    if (photo) return new Response(photo.bytes, { headers: { "Content-Type": photo.type } });
    return pictureAnswer(pictureOf(reading)) ?? refuse(404, "This analysis has no picture.");
  });

  return routes;
}

/** A post's picture is found where the post is, a file's only here. */
function itemOf(context: RequestContext, analysis: Analysis, now: number) {
  const { id, kind, url, created_at, reading } = analysis;
  const picture = pictureOf(reading);
  return {
    id,
    title: titleOf(analysis),
    topic: reading.topic ?? "",
    kind,
    status: workOn(analysis, now).status,
    url,
    created_at,
    has_thumb: picture !== "",
    cover: url && pictureUrl(context, picture),
  };
}

function packOf(context: RequestContext, analysis: Analysis, now: number) {
  const { id, kind, url, filename, created_at, reading } = analysis;
  const { status, stages } = workOn(analysis, now);
  const picture = pictureOf(reading);
  // The context appears once "read" is done and stays after a later failure or stop; the posting
  // pack needs the whole work to be ready. One cancelled after 4 seconds has the first without the
  // second.
  const isRead = stages.some((stage) => stage.id === "read" && stage.status === "done");
  return {
    id,
    kind,
    url,
    title: titleOf(analysis),
    created_at,
    analysis: {
      status,
      stages,
      meta: {
        ...(filename && { filename }),
        ...(kind !== "link" && { has_poster: picture ? "1" : undefined }),
        ...(url && picture && { image_url: pictureUrl(context, picture) }),
      },
      payload: {
        ...(isRead && { context: contextOf(analysis) }),
        ...(status === "ready" && { creator: postingPack(analysis) }),
      },
    },
  };
}
