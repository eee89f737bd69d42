import type { Session } from "../services/http/session";
import type { CreatorPack } from "./analyses-client";
import type { PickedMedia } from "./types";

/** Begins to analyze a file. `onProgress` hears how much of it is up, from 0 to 1. */
export async function uploadCreatorMedia(
  _session: Session,
  _file: PickedMedia,
  _notes: string,
  _onProgress: (share: number) => void,
): Promise<CreatorPack> {
  throw new Error("Not built yet");
}
