import { isWebAddress } from "../words/web-address";
import type { CreatorPack } from "./analyses-client";

/** Whether there is a picture to ask for. Behind any web link there may be one. */
export function analysisHasThumb({ url, analysis: { meta } }: CreatorPack): boolean {
  if (meta?.cover_miss) return false;
  if (meta?.has_poster) return true;
  return [meta?.image_url || meta?.thumbnail_url, meta?.source_url, url].some((link) =>
    isWebAddress(link?.trim() ?? ""),
  );
}
