import type { CreatorPack, CreatorPackItem } from "./analyses-client";
import { analysisHasThumb } from "./analysis-has-thumb";

/** An analysis as lists show it. Its post's picture is known to the lists alone. */
export function listedAnalysis(pack: CreatorPack, listed?: CreatorPackItem): CreatorPackItem {
  const { id, kind, url, title, created_at, analysis } = pack;
  const topic = analysis.payload.creator?.topic.trim() ?? "";
  return {
    id,
    title: topic || analysis.meta?.filename.trim() || url || title || "Reel pack",
    topic,
    kind,
    status: analysis.status || "pending",
    url,
    created_at,
    has_thumb: analysisHasThumb(pack),
    cover: listed?.cover ?? "",
  };
}
