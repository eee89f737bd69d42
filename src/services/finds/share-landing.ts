import { firstWebAddress } from "../../words/web-address";
import type { SingleFind } from "./find";
import type { NewFind } from "./finds-client";
import { shareTitle } from "./share-title";

/** What the card of something shared tells; a text is "" where there is nothing to tell. */
export interface ShareLanding {
  /** "" until the find is saved. */
  id: string;
  title: string;
  url: string;
  text: string;
  sourceApp: string;
  note: string;
}

/** The card of something that isn't saved yet. */
export function landingFromPending(pending: NewFind): ShareLanding {
  const text = pending.text?.trim() ?? "";
  const url = pending.url?.trim() || firstWebAddress(text);
  const sourceApp = pending.source_app?.trim() ?? "";
  return { id: "", title: shareTitle(text, url), url, text, sourceApp, note: "" };
}

type Saved = Pick<SingleFind, "id" | "title" | "url" | "text" | "source_app" | "note">;

export function landingFromFind(find: Saved): ShareLanding {
  const { id, title, url, text, source_app: sourceApp, note } = find;
  return { id, title: shareTitle(text, url, title), url, text, sourceApp, note: note.trim() };
}
