import { accountStateOf } from "../accounts";
import { isoTime, SECOND } from "../clock";
import { idOfSaved } from "../finds/library";
import { SOURCES } from "../finds/read-source";
import type { Source } from "../finds/reading";
import { accountOf, createRoutes, pageOf, type RequestContext, type Routes } from "../http";
import { pictureAnswer, pictureUrl } from "../pictures/pictures";
import { refuse } from "../refuse";
import type { World } from "../world";
import { ANALYSES, type SeededAnalysis } from "./analyses.seeds";

const PAGE = 12;

/** A post, a photo or a clip that the analyzer makes a posting pack of. */
interface Analysis {
  id: string;
  title: string;
  topic: string;
  /** "image" or "video" for a file from the phone. */
  kind: string;
  status: "running" | "ready" | "failed" | "cancelled";
  /** Of a post; "" for a file. */
  url: string;
  created_at: string;
  picture: string;
}

/** What an account has had analyzed, the latest first. */
const analysesOf = accountStateOf(({ id }, world): Analysis[] =>
  (ANALYSES[id] ?? []).map((seed) => {
    const analysis = seededAnalysis(id, seed, isoTime(world.clock.startedAt - seed.age));
    if (analysis.status === "running") {
      world.clock.after(10 * SECOND, () => {
        analysis.status = "ready";
      });
    }
    return analysis;
  }),
);

function seededAnalysis(owner: string, seed: SeededAnalysis, created_at: string): Analysis {
  const { file, status = "ready" } = seed;
  const post: Source | undefined = seed.source && SOURCES[seed.source];
  const { title = "", topic = "", picture } = post ?? file ?? {};
  return {
    id: idOfSaved(owner, `analysis of ${title}`),
    title,
    topic,
    kind: file?.kind ?? "link",
    status,
    url: post?.url ?? "",
    created_at,
    picture: picture ? `${picture}-${file?.kind === "image" ? "portrait" : "tall"}` : "",
  };
}

/** The analyzer's list of what it has done for the account. */
export function analyzerRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/analyzer", (context) => {
    const analyses = analysesOf(world, accountOf(context)).map((analysis) =>
      itemOf(context, analysis),
    );
    return context.json(pageOf(analyses, context.req.query("before"), PAGE));
  });

  routes.get("/analyzer/:id/thumbnail", (context) => {
    const analyses = analysesOf(world, accountOf(context));
    const analysis = analyses.find(({ id }) => id === context.req.param("id"));
    return pictureAnswer(analysis?.picture ?? "") ?? refuse(404, "This analysis has no picture.");
  });

  return routes;
}

/** A post's picture is found where the post is, a file's only here. */
function itemOf(context: RequestContext, { picture, ...item }: Analysis) {
  const cover = item.url && pictureUrl(context, picture);
  return { ...item, has_thumb: picture !== "", cover };
}
