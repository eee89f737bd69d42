import type { Session } from "../services/http/session";
import { changeAnswer } from "../services/server-data/changes";
import { useAnswer } from "../services/server-data/use-answer";
import { readAvatar } from "./assistant-client";

const keyOf = ({ deviceKey }: Session) => [deviceKey, "assistant picture"] as const;

/** The user's picture in the assistant, "" for none. */
export const usePicture = (session: Session): string =>
  useAnswer({ queryKey: keyOf(session), ask: () => readAvatar(session), failed: "" }).answer ?? "";

/** Shows a new picture wherever the old one does, or will. */
export const pictureMade = (session: Session, image: string): void =>
  changeAnswer(keyOf(session), () => image);
