import type { SingleFind } from "../../services/finds/find";
import { createFind } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { markLibraryChanged } from "../../services/server-data/changes";
import { type PendingFind, restorePendingFinds, takePendingFinds } from "./share-queue";

export interface Upload {
  /** The finds made, in their order, each with what it was made from. */
  saved: { item: PendingFind; find: SingleFind }[];
  /** What couldn't be saved, as it came out of the queue. */
  failed: PendingFind[];
  /** The find of the last item, if it was made. */
  last: SingleFind | null;
}

/** Saves items one after the other; a failure of one holds up none. */
export async function uploadPendingFinds(session: Session, items: PendingFind[]): Promise<Upload> {
  const upload: Upload = { saved: [], failed: [], last: null };
  for (const item of items) {
    const url = item.url?.trim() ?? "";
    const text = item.text?.trim() || url;
    const image_b64 = item.image_b64?.trim() ?? "";
    upload.last = null;
    if (!text && !image_b64) continue;
    try {
      const wanted = { url, text, source_app: item.source_app ?? "", image_b64 };
      const find = await createFind(session, wanted);
      upload.last = find;
      upload.saved.push({ item, find });
    } catch {
      upload.failed.push(item);
    }
  }
  return upload;
}

/** Saves what is in the queue now, and shows nothing of it. */
export async function flushPendingFinds(session: Session): Promise<SingleFind[]> {
  if (!session.deviceKey) return [];
  const { saved, failed } = await uploadPendingFinds(session, await takePendingFinds());
  if (saved.length > 0) markLibraryChanged(session.deviceKey);
  await restorePendingFinds(failed);
  return saved.map(({ find }) => find);
}
