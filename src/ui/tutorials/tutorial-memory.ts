import { readDocument, writeDocument } from "../../platform/files";
import { parseJsonList } from "../../platform/parse-json";

const seenBanners = rememberIds("banner-seen.json");
const hiddenGames = rememberIds("game-tutorial-hidden.json");

/** Whether the user has closed the banner of this story for good. */
export const bannerSeen = seenBanners.has;
/** The same at once, or null while the memory has not been read. */
export const bannerSeenCached = seenBanners.hasCached;
export const rememberBannerSeen = seenBanners.add;

/** Whether the user has asked not to see this game's tutorial again. */
export const gameTutorialHidden = hiddenGames.has;
export const hideGameTutorial = hiddenGames.add;

/** Ids that are kept for good, as a list in a file of their own. */
function rememberIds(file: string) {
  let ids: string[] = [];
  let loaded = false;
  let reading: Promise<void> | undefined;

  async function read() {
    // A list that can't be read counts as empty.
    ids = idsIn(await readDocument(file).catch(() => ""));
    loaded = true;
  }
  function load(): Promise<void> {
    reading ??= read();
    return reading;
  }

  return {
    async has(id: string): Promise<boolean> {
      await load();
      return ids.includes(id);
    },
    hasCached: (id: string): boolean | null => (loaded ? ids.includes(id) : null),
    /** Counts for this run of the app even when it can't be written. */
    async add(id: string): Promise<void> {
      await load();
      ids = withId(ids, id);
      await writeDocument(file, JSON.stringify(ids)).catch(() => {});
    },
  };
}

/** The ids in a stored text, each once; a damaged text holds none. */
function idsIn(text: string): string[] {
  const ids = parseJsonList(text).filter((id) => typeof id === "string" && id !== "");
  return [...new Set(ids as string[])];
}

function withId(ids: string[], id: string): string[] {
  const name = id.trim();
  return name && !ids.includes(name) ? [...ids, name] : ids;
}
